// week_player [PLAYERS [FOLDER]]: lives the first ten days of five new players and prints it; see README.md.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <future>

#include "engine/files/Log.h"
#include "tools/week/WeekPlayer.h"

namespace {

constexpr int Days = 10;

// Keeps the start of each evening below the folder, if there is one.
std::vector<Evening> LiveWeek(int luck, const std::string& folder) {
  WeekPlayer player(luck);
  std::vector<Evening> week;
  for (int day = 1; day <= Days; day++) {
    if (!folder.empty()) player.SaveWorld(folder + "/" + std::to_string(luck) + "/" + std::to_string(day));
    week.push_back(player.PlayEvening());
  }
  return week;
}

}  // namespace

int main(int count, char** arguments) {
  const int playerCount = count > 1 ? std::max(std::atoi(arguments[1]), 1) : 5;
  const std::string folder = count > 2 ? arguments[2] : "";
  engine::Log::SetFilter(engine::LogLevel::Error);  // she finds out by trying what the server refuses
  std::vector<std::future<std::vector<Evening>>> players;
  for (int luck = 1; luck <= playerCount; luck++) {
    players.push_back(std::async(std::launch::async, LiveWeek, luck, folder));
  }
  std::vector<std::vector<Evening>> weeks;
  for (auto& player : players) {
    weeks.push_back(player.get());
    std::printf("Player %zu\n%s\n", weeks.size(), DescribeWeek(weeks.back()).c_str());
  }
  std::printf("The middle of them\n%s", DescribeMiddle(weeks).c_str());
}
