#pragma once
#include "game/framework/fwd.h"
#include "game/quest/fwd.h"
#include "game/widgets/list/CorvaneCellViewBase.h"

struct QuestStageCellData {
  QuestStageRecord Stage;
  CorvaneServer::QuestKind Kind{};
  engine::Ref<WindowBase> RootWindow;
};

// A battle or an episode, with its marks and its first reward: Prefab/quest/stage_cell. Taps lead on in the quest
// window; a subclass gives them a meaning in another.
class QuestStageCellView : public CorvaneCellViewBase {
public:
  struct BattleStageCell {
    engine::Ref<engine::SceneObject> Body;
    engine::Ref<SimpleButton> Button;      // of a stage that is cleared or closed
    engine::Ref<SimpleButton> NextButton;  // of one that waits to be cleared
    engine::Ref<engine::TextGraphic> StaminaText, NextStaminaText, NumberText, NameText, KindText;
    FIELDS(Body, Button, NextButton, StaminaText, NextStaminaText, NumberText, NameText, KindText)
  };

  struct EpisodeStageCell {
    engine::Ref<engine::SceneObject> Body;
    engine::Ref<SimpleButton> Button;
    engine::Ref<engine::TextGraphic> EpisodeTitleText, EpisodeNumberText;
    engine::Ref<engine::SceneObject> NormalIconObject, RIconObject;
    FIELDS(Body, Button, EpisodeTitleText, EpisodeNumberText, NormalIconObject, RIconObject)
  };

  BattleStageCell BattleCell;
  EpisodeStageCell EpisodeCell;

  void SetData(const QuestStageCellData& data);

protected:
  virtual void GoToUnitSelect();
  virtual void GoToEpisode();

  QuestStageCellData _cellData;

private:
  void InitializeButtons();
  void ShowMarks();
  void ShowFirstReward();
  void ShowBattle();
  void ShowEpisode();
  // "3-2"; "2" in an event
  std::string NumberInStory() const;

  engine::Ref<engine::SceneObject> _clearIcon, _lockedIcon, _rewardGetIcon;
  std::vector<engine::Ref<engine::SceneObject>> _nextObjects, _lockedObjects;
  FIELDS_ON(CorvaneCellViewBase, BattleCell, EpisodeCell, _clearIcon, _lockedIcon, _rewardGetIcon, _nextObjects,
            _lockedObjects)
};
