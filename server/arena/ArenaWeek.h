#pragma once
#include <vector>

#include "server/core/tables/Thing.h"

namespace server {

// A row of arena/weekly_rewards.csv. The first one that a player meets pays.
struct ArenaWeeklyRow {
  int Score = 0;
  int FirstPlace = 0, LastPlace = 0;  // 0: any
  std::vector<Thing> Rewards;
  FIELDS(Score, FirstPlace, LastPlace, Rewards)
};
const ArenaWeeklyRow& WeeklyRewardOf(const Catalogue& catalogue, int score, int place);

// Closes the player's week at that place: records, the reward for who has attacked, half the score, a new list.
void EndArenaWeek(Call& call, int place);

}  // namespace server
