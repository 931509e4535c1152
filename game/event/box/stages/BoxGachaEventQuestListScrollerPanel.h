#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/widgets/fwd.h"

class BoxGachaEventQuestStageListScroller;

// The quests or the bosses, with the buttons for what they drop and for the cards that earn more.
class BoxGachaEventQuestListScrollerPanel : public BoxGachaEventPart<TransitionFadePanelBase> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const std::vector<BoxStageRecord>& stageList, const std::vector<BoxBonusCardRecord>& cardList);

private:
  engine::Ref<BoxGachaEventQuestStageListScroller> _stageListScroller;
  engine::Ref<SimpleButton> _specialEffectCardButton, _dropDetailButton;
  std::vector<BoxBonusCardRecord> _cardList;

  FIELDS_ON(TransitionFadePanelBase, _stageListScroller, _specialEffectCardButton, _dropDetailButton)
};
