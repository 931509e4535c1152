/*
 * Lays rewards out as covered cells in two rows and reveals them. SetRewards creates the cells
 * from the response; RevealRewards slides in the heading and rows and uncovers the cells in order
 * of creation.
 */
#include "game/battle/result/reward/ResultRewardPanel.h"

#include "game/net/records/TeamRaid.h"

REGISTER(ResultRewardPanel);

void ResultRewardRowsPanel::SetRewards(const Items& rewardList) {
  constexpr size_t upperCount = 5;
  for (const auto& item : rewardList) {
    // The count before adding picks the row: of seven items, 0 to 4 go up and 5 and 6 down.
    Target row = _moukoCellList.size() < upperCount ? *_rewardUpRootPanel : *_rewardDownRootPanel;
    _moukoCellList.push_back(AddCoveredCell(_moukoCellTemplate, row, item));
  }
}

// Takes the heading by value, so the suspended routine has its own copy.
engine::Routine ResultRewardRowsPanel::RevealRewards(std::string heading) {
  _rewardText->SetText(heading);
  for (const auto& part : Slides{_rewardTextPanel, _rewardUpRootPanel, _rewardDownRootPanel}) {
    co_await engine::Seconds(0.05f);
    SlideIn(*part);
  }
  co_await engine::Seconds(0.3f);
  for (const auto& cell : _moukoCellList) {
    Uncover(*cell);
    co_await engine::Seconds(0.05f);
  }
}

void ResultRewardRowsPanel::RemoveRewards() {
  // Not awaited, so the three parts leave together.
  for (const auto& part : {_rewardTextPanel, _rewardUpRootPanel, _rewardDownRootPanel})
    engine::Start(*part, part->FinishSequence());
}

engine::Routine ResultRewardPanel::PlaySequence() {
  // Runs alongside the reveal, which does not wait for it.
  engine::Start(*this, FirstAnimation());
  EnableClick = true;
  co_await RevealRewards(Caption);
  co_await WaitForClick();
  co_await FinishAnimation();
}

class ResultFirstVictoryRewardPanel : public ResultRewardPanel {
  void SetData() override { SetRewards(Response().QuestBattleResult->FirstVictoryRewardList); }
  FIELDS_ON(ResultRewardPanel)
};
REGISTER(ResultFirstVictoryRewardPanel);

class ResultTeamraidStaminaRewardPanel : public ResultRewardPanel {
  void SetData() override { SetRewards(Response().TeamRaidBattleResult->StaminaConsumptionRewardList); }
  FIELDS_ON(ResultRewardPanel)
};
REGISTER(ResultTeamraidStaminaRewardPanel);
