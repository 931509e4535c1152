#pragma once
#include "game/battle/result/frame/BattleResultPanelBase.h"

// Covered things under a heading, five in the upper row and the rest below.
class ResultRewardRowsPanel : public BattleResultPanelBase {
protected:
  void SetRewards(const Items& rewardList);
  bool HasRewards() const { return !_moukoCellList.empty(); }
  // No tap shortens it.
  engine::Routine RevealRewards(std::string heading);
  void RemoveRewards();

private:
  engine::Ref<ClientMoukoCell> _moukoCellTemplate;
  engine::Ref<TransitionComponentBase> _rewardTextPanel, _rewardUpRootPanel, _rewardDownRootPanel;
  engine::Ref<engine::TextGraphic> _rewardText;
  std::vector<engine::Ref<ClientMoukoCell>> _moukoCellList;
  FIELDS_ON(BattleResultPanelBase, _moukoCellTemplate, _rewardTextPanel, _rewardUpRootPanel, _rewardDownRootPanel,
            _rewardText)
};

// The rewards of a victory.
class ResultRewardPanel : public ResultRewardRowsPanel {
public:
  engine::Routine PlaySequence() override;

private:
  void SetData() override { SetRewards(Response().QuestBattleResult->VictoryRewardList); }
  FIELDS_ON(ResultRewardRowsPanel)
};
