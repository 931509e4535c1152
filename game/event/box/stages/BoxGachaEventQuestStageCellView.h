#pragma once
#include "game/event/box/BoxGachaEventData.h"
#include "game/widgets/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

class BoxGachaEventWindow;
class QuestStageCellView;

// The quest window's row, and around it what the event adds: plays left, the day it opens, and a boss's state.
class BoxGachaEventQuestStageCellView : public CorvaneCellViewBase {
public:
  void SetData(const BoxStageRecord& stage, const engine::Ref<BoxGachaEventWindow>& window);

private:
  void SubscribeButtons();
  void ShowBoss();
  void ShowStartDate();
  void GoToEpisode();

  engine::Ref<QuestStageCellView> _row;
  engine::Ref<engine::SceneObject> _leftCountContainer, _startDateContainer;
  engine::Ref<engine::TextGraphic> _leftCountText, _startDateText;
  // Only the layout of the bosses has these.
  std::vector<engine::Ref<ImageLoader>> _ticketIcons;
  engine::Ref<ImageLoader> _bossIcon;
  engine::Ref<SimpleGauge> _bossHpGauge;
  engine::Ref<engine::SceneObject> _bossHpGaugeContainer, _defeatedBossCountContainer;
  engine::Ref<engine::TextGraphic> _bossHpText, _defeatedBossCountText;

  BoxStageRecord _stage;
  engine::Ref<BoxGachaEventWindow> _window;

  FIELDS_ON(CorvaneCellViewBase, _row, _leftCountContainer, _startDateContainer, _leftCountText, _startDateText,
            _ticketIcons, _bossIcon, _bossHpGauge, _bossHpGaugeContainer, _defeatedBossCountContainer, _bossHpText,
            _defeatedBossCountText)
};
