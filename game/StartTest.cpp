/*
 * Tests that a data folder is claimed for as long as a game plays in it, and free again
 * afterwards.
 */
#include "game/Start.h"

#include <gtest/gtest.h>

#include "engine/files/TestFolder.h"

namespace {

const engine::TestFolder& Folder() {
  static const engine::TestFolder folder;
  return folder;
}

int StartThere(int (*play)(const StartOptions&)) {
  std::string arguments[] = {"client", "--headless", "--data", Folder().Path};
  char* pointers[] = {arguments[0].data(), arguments[1].data(), arguments[2].data(), arguments[3].data()};
  return GameMain(4, pointers, play);
}

// Differs from 1 and 2, the statuses that GameMain gives by itself.
constexpr int Played = 7;
int Play(const StartOptions&) { return Played; }

TEST(GameMainTest, ASecondGameIsKeptOutOfADataFolderUntilTheFirstHasEnded) {
  // The inner start runs within the outer one's `play`, while the claim is held, and its 1 becomes
  // the outer status. One process is enough, since flock tells separate openings of a folder
  // apart.
  EXPECT_EQ(StartThere([](const StartOptions&) { return StartThere(Play); }), 1);
  EXPECT_EQ(StartThere(Play), Played);
}

}  // namespace
