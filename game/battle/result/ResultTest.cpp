/*
 * Checks two pure functions of the result without opening a window: the codes that lead back to a
 * quest, and the text of a percentage.
 */
#include <gtest/gtest.h>

#include "game/battle/result/buttons/ResultButtonPanelBase.h"
#include "game/battle/result/growth/ResultLevelGauge.h"

namespace {

TEST(ResultTest, EachKindOfQuestHasItsWayBack) {
  using enum CorvaneServer::QuestKind;
  struct Case {
    CorvaneServer::QuestKind Kind;
    std::string ToList, ToStage;
    bool IsBoss = false;
  };
  // Kinds without a case of their own carry their enum number, here 1 and 7, so renumbering the
  // enum changes these codes. A boss of a BoxGacha quest leads to another list than its ordinary
  // stages.
  for (const Case& test : std::vector<Case>{{Main, "quest/1/c", "quest/1/c/s"},
                                            {SoloRaid, "quest/7/c", "quest/7/c/s"},
                                            {NymphEvent, "nymphEvent", "nymphEvent/quest/s"},
                                            {RuneEvent, "runeEvent/quest/c", "runeEvent/quest/c/s"},
                                            {Tower, "towerEvent", "towerEvent/quest/s"},
                                            {TeamRaid, "teamRaid", "teamRaid/quest/q/s"},
                                            {BoxGacha, "boxGachaEvent/q/quest", "boxGachaEvent/q/quest/s"},
                                            {BoxGacha, "boxGachaEvent/q/boss", "boxGachaEvent/q/boss/s", true}}) {
    StageData stage{.ChapterId = "c", .QuestKind = test.Kind, .QuestId = "q", .IsBoss = test.IsBoss};
    EXPECT_EQ(ResultButtonPanelBase::GetTransitionCode(stage), test.ToList);
    EXPECT_EQ(ResultButtonPanelBase::GetTransitionCode(stage, "s"), test.ToStage);
  }
}

TEST(ResultTest, APercentageIsCutAndNeverRoundedUp) {
  // 0.9999 must read 99.9%, since 100% would claim a level that isn't reached. Whole percentages
  // drop the decimal.
  for (auto [share, text] : {std::pair(0.45f, "45%"), {0.4567f, "45.6%"}, {0.9999f, "99.9%"}, {0.0f, "0%"}}) {
    EXPECT_EQ(ResultLevelGauge::PercentText(share), text);
  }
}

}  // namespace
