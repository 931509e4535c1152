/*
 * Kills a saving child process 200 times at random moments and checks that the player's file is
 * still whole and up to date. The child reports each number through a pipe after saving it, and
 * the parent compares the last report with the file, which then starts the next round.
 */
#include "server/Player.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <random>

#include "engine/files/Files.h"
#include "engine/files/Json.h"

namespace server {
namespace {

namespace fs = std::filesystem;

// Counts the player's bells up, and reports each number that is saved.
[[noreturn]] void SaveUntilKilled(Player& player, int report) {
  int& bells = player.State.Header.Bell.Edit().Amount;
  while (true) {
    bells++;
    player.Save();
    if (write(report, &bells, sizeof(bells)) < 0) _exit(1);
  }
}

TEST(PlayerTest, KilledServerNeitherLosesNorTearsAState) {
  fs::path folder = fs::temp_directory_path() / ("player-" + std::to_string(getpid()));
  std::string file = folder / "1.json";
  PlayerState state;
  // Makes the file large, so that a kill has a good chance to fall into the writing.
  for (int i = 0; i < 3000; i++) state.ReadGuides["guide " + std::to_string(i)] = true;
  engine::WriteText(file, engine::Json::Write(state));
  std::mt19937 random(5);
  int saved = 0;
  for (int round = 0; round < 200; round++) {
    int ends[2];
    ASSERT_EQ(pipe(ends), 0);
    Player player(file, state);
    pid_t child = fork();
    if (child == 0) SaveUntilKilled(player, ends[1]);
    // With its own writing end open, the parent's read below would never see the end of the pipe.
    close(ends[1]);
    usleep(random() % 12000);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    while (read(ends[0], &saved, sizeof(saved)) == sizeof(saved)) {
    }
    close(ends[0]);

    state = engine::Json::Read<PlayerState>(engine::ReadText(file).value());
    int bells = state.Header.Bell->Amount;
    // A kill between Save and the report leaves the file one ahead: 8 in the file after a reported
    // 7.
    ASSERT_TRUE(bells == saved || bells == saved + 1) << bells << " after " << saved;
    ASSERT_EQ(state.ReadGuides.size(), 3000u);
    // A child killed before its first report leaves this number to compare with.
    saved = bells;
  }
  EXPECT_GT(saved, 0);
  fs::remove_all(folder);
}

}  // namespace
}  // namespace server
