// week_player [PLAYERS]: lives the first week of five new players and prints it; see README.md.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <future>

#include "tools/week/WeekPlayer.h"

namespace {

constexpr int Days = 7;

std::vector<Evening> LiveWeek(int luck) {
  WeekPlayer player(luck);
  std::vector<Evening> week;
  for (int day = 0; day < Days; day++) week.push_back(player.PlayEvening());
  return week;
}

}  // namespace

int main(int count, char** arguments) {
  const int playerCount = count > 1 ? std::max(std::atoi(arguments[1]), 1) : 5;
  std::vector<std::future<std::vector<Evening>>> players;
  for (int luck = 1; luck <= playerCount; luck++) players.push_back(std::async(std::launch::async, LiveWeek, luck));
  std::vector<std::vector<Evening>> weeks;
  for (auto& player : players) {
    weeks.push_back(player.get());
    std::printf("Player %zu\n%s\n", weeks.size(), DescribeWeek(weeks.back()).c_str());
  }
  std::printf("The middle of them\n%s", DescribeMiddle(weeks).c_str());
}
