/*
 * Closes an arena week for everybody on the ladder and tells players of their rewards at home. The
 * week event gives out places in ladder order; closing moves the current record to the previous
 * one and, for real players, halves the score and grants the reward. What was granted waits in
 * UntoldArenaReward until home is entered, which hands it over and clears it.
 */
#include "server/arena/ArenaWeek.h"

#include <algorithm>

#include "game/net/records/Home.h"
#include "server/arena/ArenaCareer.h"
#include "server/arena/ArenaLadder.h"
#include "server/arena/ArenaRank.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

constexpr size_t KeptArenaWeeks = 3;

const Table<ArenaWeeklyRow> weeklyRewardTable("arena/weekly_rewards");

// Paid, and not yet shown at home.
struct UntoldArenaReward {
  Rec<SabbathWeeklyRewardResponse> Reward;
  FIELDS(Reward)
};

void PayArenaWeek(Call& call, const ArenaRecord& week) {
  SabbathWeeklyRewardResponse reward{DescribeArenaRank(call.Catalogue, week.Score),
                                     Grant(call, WeeklyRewardOf(call.Catalogue, week.Score, week.Place).Rewards)};
  reward.UserSabbathRank.Edit().Ranking = week.Place;
  // This replaces a reward still untold from an earlier week; its things were granted when that
  // week was closed.
  call.Edit<UntoldArenaReward>().Reward.Edit() = std::move(reward);
}

// For all at once, so that nobody's place depends on when she comes back.
const OnWorldWeek arenaWeekEnd([](Call& call) {
  const ArenaLadder ladder(call);
  for (int place = 1; const ArenaLadder::Rung& rung : ladder.Rungs()) {
    EndArenaWeek(call.For(std::string(rung.UserId)), place++);
  }
});

const OnHomeEntered arenaRewardAtHome([](Call& call, HomeResponse& home) {
  if (!call.Mine<UntoldArenaReward>().Reward.Has()) return;
  home.SabbathWeeklyReward = std::exchange(call.Edit<UntoldArenaReward>().Reward, {});
});

}  // namespace

const ArenaWeeklyRow& WeeklyRewardOf(const Catalogue& catalogue, int score, int place) {
  std::span<const ArenaWeeklyRow> rows = catalogue.All<ArenaWeeklyRow>();
  auto met = std::ranges::find_if(rows, [=](const ArenaWeeklyRow& row) {
    // A LastPlace of 0 sets no bound. With a LastPlace of 10, place 11 falls through to a later
    // row.
    return score >= row.Score && (row.LastPlace == 0 || place <= row.LastPlace);
  });
  Require(met != rows.end(), "the last weekly reward is for everybody");
  return *met;
}

void EndArenaWeek(Call& call, int place) {
  ArenaStanding& standing = call.Edit<ArenaStanding>();
  ArenaCareer& career = call.Edit<ArenaCareer>();
  // The reference is to career.Previous, so the score and place set below land in the stored
  // record.
  ArenaRecord& week = career.Previous = std::exchange(career.Current, {});
  week.Score = standing.Score;
  week.Place = place;
  if (!week.IsEmpty() && week.Score >= career.Best.Score) career.Best = week;
  career.Opponents.clear();
  career.Streak = 0;
  standing.PreviousScores.insert(standing.PreviousScores.begin(), standing.Score);
  if (standing.PreviousScores.size() > KeptArenaWeeks) standing.PreviousScores.pop_back();

  // Sample players keep their whole score and get no reward.
  if (call.Mine<Account>().SampleNumber != 0) return;
  // Halved after week.Score took the full value: 1501 is recorded and paid as 1501, and 750 goes
  // into the new week.
  standing.Score /= 2;
  if (week.Attacks > 0) PayArenaWeek(call, week);
}

}  // namespace server
