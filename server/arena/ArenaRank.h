#pragma once
#include <vector>

#include "engine/reflect/Fields.h"
#include "server/core/fwd.h"

namespace server {

// Of each player. Profiles show it, and the search for players filters by it.
struct ArenaStanding {
  int Score = 0;
  int BestScore = 0;
  std::vector<int> PreviousScores;  // at the ends of earlier weeks, the latest first
  FIELDS(Score, BestScore, PreviousScores)
};

struct ArenaRank {
  static constexpr int ScorePerStar = 200, StarsPerCategory = 3, LowestCategory = 5;

  static ArenaRank Of(int score);

  int Category = LowestCategory;  // 1 is the highest
  int Stars = 1;

  std::string Id() const;
  std::string AssetName() const;
  std::string CategoryName(const Catalogue& catalogue) const;
};

// Without the place among all players.
Rec<SabbathRankResponse> DescribeArenaRank(const Catalogue& catalogue, int score);

}  // namespace server
