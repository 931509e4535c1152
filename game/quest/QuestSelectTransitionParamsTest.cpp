/*
 * Feeds codes to the parser and compares every public field of the result, without a window or a
 * server. The table covers short codes, surplus parts, unreadable numbers and a kind that has no
 * screen of its own.
 */
#include "game/quest/QuestSelectTransitionParams.h"

#include <gtest/gtest.h>

#include "game/framework/window/TransitionCode.h"

TEST(QuestSelectTransitionParamsTest, ACodeNamesItsScreenAndWhatThatShows) {
  using enum QuestSelectTransitionParams::Screen;
  // A row lists only what its code should set; the defaults below stand for fields that must stay
  // untouched.
  const struct {
    const char* Code;
    QuestSelectTransitionParams::Screen Screen;
    int Kind;
    const char *ChapterId = "", *StageId = "";
    // 0 means that no difficulty was read. An unreadable one gives 1 instead, as in
    // "quest/1/c/s/abc", and outside the main story a fourth part is ignored.
    int Difficulty = 0;
    bool IsEpisodeReward = false;
  } cases[]{
      {"quest", Category, 1},
      {"quest/3/c/s", Category, 3},
      {"quest/x", Normal, 1},
      {"quest/1/c", Normal, 1, "c"},
      {"quest/1/c/read/e/more", Normal, 1, "c", "e", 0, true},
      {"quest/1/c/read", Unit, 1, "c", "read"},
      {"quest/1/c/s", Unit, 1, "c", "s"},
      {"quest/1/c/s/3", Unit, 1, "c", "s", 3},
      {"quest/1/c/s/abc", Unit, 1, "c", "s", 1},
      {"quest/2", WeekDay, 2},
      {"quest/2/c/s/3", Unit, 2, "c", "s"},
      {"quest/2/c/read/e", Unit, 2, "c", "read"},
      {"quest/5/c", Challenge, 5, "c"},
      {"quest/7", SoloRaid, 7},
      {"quest/7/c/s", Unit, 7, "c", "s"},
  };
  for (auto& one : cases) {
    // Names the code in a failure, as all rows share the same checks.
    SCOPED_TRACE(one.Code);
    QuestSelectTransitionParams params{TransitionCode(one.Code)};
    EXPECT_EQ(params.NextScreen, one.Screen);
    EXPECT_EQ(static_cast<int>(params.QuestKind), one.Kind);
    EXPECT_EQ(params.ChapterId, one.ChapterId);
    EXPECT_EQ(params.StageId, one.StageId);
    EXPECT_EQ(static_cast<int>(params.DifficultyKind), one.Difficulty);
    EXPECT_EQ(params.IsEpisodeReward, one.IsEpisodeReward);
  }
}
