/*
 * Plays boards with various numbers of rewards and days, and checks which slots are marked before
 * and after the flash and when the button appears.
 */
#include "game/services/login/LoginBonusPanel.h"

#include "engine/ui/Button.h"
#include "game/net/records/Campaigns.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/services/login/LoginBonusRewardItem.h"

namespace {

using LoginBonusPanelTest = PuppetTest;

// From the first day on: x for a marked slot, o for another.
std::string SlotsOf(LoginBonusPanel& panel) {
  auto slots = panel.SceneObject()->GetBelow<LoginBonusRewardItem>();
  // SetAnimation moves today's slot behind its siblings, so the order in the scene is no longer
  // that of the days; the ids bring it back.
  std::ranges::sort(slots, {}, [](auto& slot) { return engine::IdOf(slot); });
  std::string marks;
  for (auto& slot : slots) marks += slot->Transform()->Find("got")->SceneObject()->IsActive() ? 'x' : 'o';
  return marks;
}

TEST_F(LoginBonusPanelTest, TheFlashStaysWithinTheSlotsAndTheButtonAlwaysComes) {
  struct Case {
    size_t Rewards;
    int Today;
    std::string Before, After;
  };
  // Nine rewards are cut to the seven slots, which on day 8 are all marked beforehand. Day 0 marks
  // none, and the flash takes the first slot.
  const Case cases[] = {{7, 1, "ooooooo", "xoooooo"}, {5, 3, "xxooo", "xxxoo"}, {7, 10, "xxxxxxx", "xxxxxxx"},
                        {9, 8, "xxxxxxx", "xxxxxxx"}, {3, 0, "ooo", "xoo"},     {0, 1, "", ""}};
  for (const Case& day : cases) {
    SCOPED_TRACE(std::to_string(day.Today) + " of " + std::to_string(day.Rewards));
    auto panel = engine::Clone(engine::Resources::Load<LoginBonusPanel>("Prefab/login_bonus/board"));
    panel->Initialization();
    panel->SetRewards(ILoginBonus::Rewards(day.Rewards), day.Today).Show();
    panel->Play();
    Step(60);
    EXPECT_EQ(SlotsOf(*panel), day.Before);
    // Until the animation has played the button is inactive and not found, unless there are no
    // rewards to wait for.
    EXPECT_EQ(panel->SceneObject()->GetBelow<engine::Button>().empty(), day.Rewards > 0);
    Step(90);
    EXPECT_EQ(SlotsOf(*panel), day.After);
    EXPECT_TRUE(panel->SceneObject()->GetBelow<engine::Button>().at(0)->Interactable());
    panel->Close();
  }
}

}  // namespace
