/*
 * Checks levels, bonds, stamina, periodic counters and unlocks against a newcomer and a clock that
 * the tests set. The features are tested together because they lean on each other: a new level
 * changes the stamina limit and a counter, and a cleared stage is both counted and announced.
 */
#include "server/core/player/Levels.h"

#include <climits>

#include "game/net/records/Battle.h"
#include "game/net/records/Common.h"
#include "server/RulesTest.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Stamina.h"

namespace server {
namespace {

class LevelsTest : public RulesTest {
protected:
  LevelsTest() { Begin("newcomer"); }
  int Stamina() { return StaminaOf(Player(), StaminaKind::Quest).Stamina; }
  void PassMinutes(int minutes) { Pass(engine::TimeSpan(0, minutes, 0)); }
};

TEST_F(LevelsTest, StaminaComesBackFromTheMomentItIsNoLongerFull) {
  PassMinutes(64);
  EXPECT_THROW(SpendStamina(Player(), StaminaKind::Quest, 101), Refusal);
  SpendStamina(Player(), StaminaKind::Quest, 97);
  PassMinutes(11);
  // The bar left full at 13:04, with 3 points, and regains one each 5 minutes: at 13:09 and 13:14.
  // At 13:15 that makes 5, and this leaves 4. The 64 minutes at the full bar do not count, and the
  // next point comes at 13:19.
  SpendStamina(Player(), StaminaKind::Quest, 1);
  auto bar = Ask("Setting").CommonResponse->Header->QuestStamina;
  EXPECT_EQ(bar->Stamina, 4);
  EXPECT_EQ(bar->RecoveredTime, "2030-01-02 13:14:00");
  PassMinutes(4);
  EXPECT_EQ(Stamina(), 5);
  SetTime("2030-01-01 00:00:00");
  EXPECT_EQ(Stamina(), 4) << "a clock that is set back takes nothing that was stored";
  SetTime("2031-01-01 00:00:00");
  EXPECT_EQ(Stamina(), 100);
  AddStamina(Player(), StaminaKind::Quest, INT_MAX);
  EXPECT_EQ(Stamina(), 999);
}

TEST_F(LevelsTest, NewLevelsRaiseTheLimitAndFillTheBar) {
  PassMinutes(600);
  auto result = AddExperience(Player(), 10 + 20 + 15);
  // Levels 1 and 2 take 10 and 20 experience; the remaining 15 are half of the 30 that level 3
  // takes.
  EXPECT_EQ(std::tuple(result->BeforeLv, result->AfterLv, result->AfterExpPercent, result->IncreaseQuestMaxStamina),
            std::tuple(1, 3, 0.5f, 2));
  EXPECT_EQ(Stamina(), 100 + 2 * 102);
  // One was counted when the player was made, and two more for the new levels.
  EXPECT_EQ(CountOf(Player(), Counter::Level), 3);
  EXPECT_EQ(AddExperience(Player(), INT_MAX)->AfterLv, TopPlayerLevel);
}

TEST_F(LevelsTest, BondGivesTheRewardOfEachLevelOnce) {
  auto result = AddBondExperience(Player(), CharacterKind::Ao, 20 + 40 + 60);
  EXPECT_EQ(result->AfterLv, 4);
  ASSERT_EQ(result->RewardList.size(), 3u);
  EXPECT_EQ(result->RewardList[1]->IconAssetName, "ui--user_icon--ao");
  // The first call reaches the top and the second finds nothing left to gain, so the medals are
  // not granted again.
  for (int i = 0; i < 2; i++) AddBondExperience(Player(), CharacterKind::Ao, INT_MAX);
  EXPECT_EQ(Owned(Player(), Things::Of(ThingKind::Medal, CharacterKind::Ao)), 60);
  EXPECT_EQ(BondLevelOf(Player(), CharacterKind::Aka), 1);
}

TEST_F(LevelsTest, CountsBeginAnewWithTheirPeriods) {
  // The cases stand on both sides of each border: day and month begin at midnight, but the week on
  // Monday at 05:00. So the last case begins a new week within the same day.
  struct Case {
    const char* Time;
    std::vector<int> Counts;  // ever, day, week, month
  } cases[] = {{"2030-01-31 23:59:59", {1, 1, 1, 1}},
               {"2030-02-01 00:00:00", {2, 1, 2, 1}},
               {"2030-02-04 04:59:59", {3, 1, 3, 2}},
               {"2030-02-04 05:00:00", {4, 2, 1, 3}}};
  for (const Case& c : cases) {
    SetTime(c.Time);
    Count(Player(), Counter::Win);
    std::vector<int> counts;
    for (Period period : engine::EnumValues<Period>()) counts.push_back(CountOf(Player(), Counter::Win, period));
    EXPECT_EQ(counts, c.Counts) << c.Time;
  }
  EXPECT_EQ(TimeText(Player().Calendar.WeekEnd), "2030-02-11 05:00:00");
  EXPECT_EQ(TimeText(Player().Calendar.MonthEnd), "2030-03-01 00:00:00");
}

TEST_F(LevelsTest, TheSecondBossOpensTheArenaAndSaysSoOnce) {
  Call& player = Player();
  CommonButtonResponse button;
  // The same stage id under another kind must not open the arena.
  MarkCleared(player, QuestKind::Tower, "2_1_6");
  EXPECT_TRUE(LockUntilUnlocked(player, "arena", button));
  EXPECT_EQ(button.StateKind, CommonButtonStateKind::Locked);
  EXPECT_THROW(RequireUnlocked(player, "arena"), Refusal);
  EXPECT_TRUE(MarkCleared(player, QuestKind::Main, "2_1_6"));
  EXPECT_FALSE(MarkCleared(player, QuestKind::Main, "2_1_6"));
  auto isArena = [](auto& notice) { return notice->TransitionCode == "sabbath"; };
  EXPECT_EQ(std::ranges::count_if(player.Common.UnlockedContentsList, isArena), 1);
  // Repeats are counted too, though only the first clear returned true and gave a notice.
  EXPECT_EQ(CountOf(player, "clear:1:2_1_6"), 2);
  ForgetCleared(player, QuestKind::Tower);
  EXPECT_FALSE(HasCleared(player, QuestKind::Tower, "2_1_6"));
  EXPECT_TRUE(IsUnlocked(player, "arena"));
}

}  // namespace
}  // namespace server
