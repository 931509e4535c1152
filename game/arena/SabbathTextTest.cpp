/*
 * Checks the texts at the points where their wording changes: the countdown around one day, and
 * the streak text with and without a bonus in force.
 */
#include "game/arena/SabbathText.h"

#include <gtest/gtest.h>

#include "game/net/records/Arena.h"

TEST(SabbathTextTest, TheCountdownTurnsFromDaysToMinutesAtOneDay) {
  // The cases lie on both sides of the limit: 86400 seconds are already one day, 86399 are cut to
  // 23 hours and 59 minutes.
  const std::pair<float, const char*> cases[] = {{48 * 3600 - 60, "1日"},
                                                 {24 * 3600, "1日"},
                                                 {24 * 3600 - 1, "23時間59分"},
                                                 {3665, "01時間01分"},
                                                 {59, "00時間00分"}};
  for (auto [seconds, text] : cases) EXPECT_EQ(SabbathText::TimeLeft(seconds), text);
}

TEST(SabbathTextTest, AStreakIsExplainedUntilItGivesSomething) {
  auto info = [](int wins, bool hasBonus) {
    auto list = OpponentListRecord::New({.ConsecutiveWinsCount = wins, .MinBonusRangeWinCount = 2});
    if (hasBonus) list.Edit().SabbathWinCountBonusParameters.emplace_back().Edit() = {"atk", 6};
    return SabbathText::StreakInfo(list);
  };
  EXPECT_TRUE(info(1, true).ends_with("パラメータ補正は2連勝以降に加算されます。\n"));
  // Three wins without bonus records must fall back to the text for one win, which shows that the
  // streak alone is not enough.
  EXPECT_EQ(info(3, false), info(1, true));
  EXPECT_TRUE(
      info(3, true).starts_with("現在<color=#8FDF47>3</color>連勝効果発動中\n・攻撃 <color=#8FDF47>+6%</color>\n\n"));
  EXPECT_TRUE(SabbathText::OverLoseLimit(0).starts_with("既に規定回敗北"));
}
