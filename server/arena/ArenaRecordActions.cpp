// What the arena's popups show: rankings, the week's rewards, and a player's past.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Profiles.h"
#include "server/arena/ArenaLadder.h"
#include "server/arena/ArenaRank.h"
#include "server/arena/ArenaWeek.h"
#include "server/arena/Opponents.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"

namespace server {
namespace {

constexpr int RankedArenaPlaces = 50, PlacesAbovePlayer = 2, PlacesBelowPlayer = 10;

// Both ends are inclusive and may lie outside the ladder; they are cut to the places that exist,
// so an empty ladder or range gives an empty list.
Rec<SabbathRankingResponse> DescribePlaces(Call& call, const ArenaLadder& ladder, int first, int last) {
  SabbathRankingResponse ranking;
  for (int place = std::max(first, 1); place <= std::min<int>(last, std::ssize(ladder.Rungs())); place++) {
    const ArenaLadder::Rung& rung = ladder.Rungs()[place - 1];
    Rec<UserProfileResponse> profile = DescribeProfile(call.For(std::string(rung.UserId)));
    // Replaces the profile's own rank, which follows the present score. On last week's ladder the
    // rung holds the older score, and the place is missing from DescribeArenaRank in any case.
    Rec<SabbathRankResponse>& rank = profile.Edit().SabbathRank = DescribeArenaRank(call.Catalogue, rung.Score);
    rank.Edit().Ranking = place;
    ranking.RankingList.emplace_back().Edit() = {.UserInfo = profile, .SabbathUserKind = SabbathUserKind::User};
  }
  return Rec<SabbathRankingResponse>::New(std::move(ranking));
}

// In the order of the client's tabs.
SabbathGetSabbathRankingListResponse ListArenaRankings(Call& call) {
  // Must come before the ladder is built: it puts the player on it, so that PlaceOf finds a real
  // place.
  EnterArena(call);
  const ArenaLadder ladder(call), lastWeek(call, ArenaLadder::Week::Last);
  int place = ladder.PlaceOf(call.UserId());
  // The second list surrounds the player: place 5 shows 3 to 15, and place 1 shows 1 to 11 after
  // the cut in DescribePlaces.
  return {{DescribePlaces(call, ladder, 1, RankedArenaPlaces),
           DescribePlaces(call, ladder, place - PlacesAbovePlayer, place + PlacesBelowPlayer),
           DescribePlaces(call, lastWeek, 1, RankedArenaPlaces)}};
}

SabbathGetRankRewardListResponse ListWeeklyArenaRewards(Call& call) {
  EnterArena(call);
  // Kept as a reference because the loop below finds the player's row by its address. A copy would
  // match no row, and two rows with equal values would still be told apart.
  const ArenaWeeklyRow& own =
      WeeklyRewardOf(call.Catalogue, call.Mine<ArenaStanding>().Score, ArenaLadder(call).PlaceOf(call.UserId()));
  SabbathGetRankRewardListResponse list{.EndTime = TimeText(call.Calendar.WeekEnd)};
  for (const ArenaWeeklyRow& row : call.Catalogue.All<ArenaWeeklyRow>()) {
    ArenaRank rank = ArenaRank::Of(row.Score);
    // Min and Max go by the number of the place, the other way round from first and last: a row
    // for places 1 to 10 is sent with MinRanking 10 and MaxRanking 1.
    list.RankRewardList.emplace_back().Edit() = {.SabbathRankName = rank.CategoryName(call.Catalogue),
                                                 .SabbathRankAssetName = rank.AssetName(),
                                                 .Score = row.Score,
                                                 .MinRanking = row.LastPlace,
                                                 .MaxRanking = row.FirstPlace,
                                                 .IsPlayerRank = &row == &own,
                                                 .RewardList = Describe(call.Catalogue, row.Rewards)};
    // The longest reward list among the rows, not the sum over them.
    list.MaxRewardCount = std::max<int>(list.MaxRewardCount, std::ssize(row.Rewards));
  }
  return list;
}

// A week without battles gives an empty response, even if a score or place has been filled in.
Rec<SabbathRecordResponse> DescribeArenaRecord(const Catalogue& catalogue, const ArenaRecord& record) {
  if (record.IsEmpty()) return Rec<SabbathRecordResponse>::New();
  // Whole percents, rounded down: 2 wins of 3 give "66". Without battles the rate is an empty
  // text, which keeps it apart from "0" for battles that were all lost, and avoids dividing by
  // zero.
  auto rate = [](int wins, int battles) { return battles == 0 ? "" : std::to_string(100 * wins / battles); };
  Rec<SabbathRankResponse> rank = DescribeArenaRank(catalogue, record.Score);
  return Rec<SabbathRecordResponse>::New({.Ranking = record.Place,
                                          .WinRate = rate(record.AttackWins, record.Attacks),
                                          .DefenseRate = rate(record.DefenceWins, record.Defences),
                                          .Score = record.Score,
                                          .SabbathRankName = rank->RankName,
                                          .SabbathRankAssetName = rank->SabbathRankAssetName});
}

SabbathGetSabbathHistoryResponse DescribeArenaPast(Call& call) {
  EnterArena(call);
  const ArenaCareer& career = call.Mine<ArenaCareer>();
  SabbathGetSabbathHistoryResponse past;
  for (const PastArenaBattle& battle : career.History) {
    // The result is sent as the player saw it, for attacks and defences alike. The other side may
    // be the mirror, so its profile and kind come from the opponent functions, not from the
    // ladder.
    past.AttackHistoryList.emplace_back().Edit() = {.UserInfo = DescribeOpponent(call, battle.UserId),
                                                    .IsAttack = battle.IsAttack,
                                                    .ResultKind = battle.Result,
                                                    .SabbathUserKind = KindOfOpponent(battle.UserId)};
  }
  // A copy, because the running week has no score and place of its own until it ends. They are
  // filled in here for display and the career stays unchanged.
  ArenaRecord current = career.Current;
  current.Score = call.Mine<ArenaStanding>().Score;
  current.Place = ArenaLadder(call).PlaceOf(call.UserId());
  // The running week already counts as the best when it equals the old best. It needs at least one
  // battle, since a score carried over from earlier weeks is no achievement of this one.
  bool isBest = !current.IsEmpty() && current.Score >= career.Best.Score;
  past.PastRecord.Edit() = {DescribeArenaRecord(call.Catalogue, current),
                            DescribeArenaRecord(call.Catalogue, career.Previous),
                            DescribeArenaRecord(call.Catalogue, isBest ? current : career.Best)};
  return past;
}

const ActionTable arenaRecordActions{
    {Define::Api::SabbathAction::GetRankingList, ListArenaRankings},
    {Define::Api::SabbathAction::GetRankRewardList, ListWeeklyArenaRewards},
    {Define::Api::SabbathAction::GetSabbathHistory, DescribeArenaPast},
};

}  // namespace
}  // namespace server
