/*
 * Turns an arena score into a rank of category and stars, and describes that rank for the client.
 * The rank is not stored: ArenaRank::Of works it out from the score each time, so a changed score
 * needs no second update. Profiles get the present, best and past ranks this way, and sample
 * players get scores made from their numbers.
 */
#include "server/arena/ArenaRank.h"

#include <algorithm>

#include "game/net/records/Arena.h"
#include "game/net/records/Profiles.h"
#include "server/core/Call.h"
#include "server/core/player/Players.h"

namespace server {

namespace {

constexpr int ScorePerSampleNumber = 60;

void AddRankToProfile(Call& call, UserProfileResponse& profile) {
  const ArenaStanding& standing = call.Mine<ArenaStanding>();
  profile.SabbathRank = DescribeArenaRank(call.Catalogue, standing.Score);
  UserProfileSabbathRankRecordResponse& record = profile.SabbathRecord.Edit();
  record.CurrentRank = profile.SabbathRank;
  // The larger of the two is taken, so the best rank is not below the present one even if
  // BestScore lags behind Score.
  record.MaxRank = DescribeArenaRank(call.Catalogue, std::max(standing.Score, standing.BestScore));
  for (int score : standing.PreviousScores) record.PreviousRankList.push_back(DescribeArenaRank(call.Catalogue, score));
}
const OnProfile rankInProfile(AddRankToProfile);

const OnSamplePlayer sampleStandings([](Call& call, int number) {
  int score = ScorePerSampleNumber * number;
  // Sample 12 gets 720 now, and 648 and 540 for the two weeks before, the latest first.
  call.Edit<ArenaStanding>() = {.Score = score, .BestScore = score, .PreviousScores = {score * 9 / 10, score * 3 / 4}};
});

}  // namespace

ArenaRank ArenaRank::Of(int score) {
  // Scores of 500 and 600 make steps 2 and 3: category 5 with 3 stars, then category 4 with 1.
  // Step 14, from 2800 on, is the top; negative scores count as step 0.
  int step = std::clamp(score / ScorePerStar, 0, LowestCategory * StarsPerCategory - 1);
  return {.Category = LowestCategory - step / StarsPerCategory, .Stars = 1 + step % StarsPerCategory};
}

std::string ArenaRank::Id() const { return std::to_string(Category) + "_" + std::to_string(Stars); }

std::string ArenaRank::AssetName() const { return "ui--sabbath--rank--" + Id(); }

std::string ArenaRank::CategoryName(const Catalogue& catalogue) const {
  return catalogue.Text("arena.category." + std::to_string(Category));
}

Rec<SabbathRankResponse> DescribeArenaRank(const Catalogue& catalogue, int score) {
  ArenaRank rank = ArenaRank::Of(score);
  return Rec<SabbathRankResponse>::New(
      SabbathRankResponse{.RankId = rank.Id(),
                          .RankName = catalogue.Text("arena.rank", {rank.CategoryName(catalogue), rank.Stars}),
                          .Score = score,
                          .SabbathRankAssetName = rank.AssetName()});
}

}  // namespace server
