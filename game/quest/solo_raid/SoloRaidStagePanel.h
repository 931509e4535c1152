#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/quest/QuestPart.h"
#include "game/quest/QuestSelectWindow.h"
#include "game/widgets/fwd.h"

// The boss, the player's record against it, and the ways to the fight, the ranking and the drops.
class SoloRaidStagePanel : public QuestPart<SimplePanel, QuestSelectWindow> {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Its stage becomes the current one.
  void SetData(const engine::Rec<CorvaneServer::SoloRaidGetStageInfoResponse>& info);

private:
  engine::Routine OpenRanking();

  engine::Ref<engine::TextGraphic> _bossNameText, _bossLevelText, _maxScoreText, _rewardSlotCountText,
      _rewardNextLevelText, _leftChallengeCountText, _limitTurnCountText, _staminaText;
  engine::Ref<SimpleButton> _battleStartButton, _scoreRankingButton, _dropDetailButton;
  QuestStageRecord _stage;
  FIELDS_ON(SimplePanel, _bossNameText, _bossLevelText, _maxScoreText, _rewardSlotCountText, _rewardNextLevelText,
            _leftChallengeCountText, _limitTurnCountText, _staminaText, _battleStartButton, _scoreRankingButton,
            _dropDetailButton)
};
