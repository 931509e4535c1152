// The top, the opponents with their refresh, and the start of a battle.
#include "game/core/define/Api.h"
#include "game/core/define/Card.h"
#include "game/core/define/Deck.h"
#include "server/arena/ArenaBattle.h"
#include "server/arena/ArenaLadder.h"
#include "server/arena/ArenaRank.h"
#include "server/arena/Opponents.h"
#include "server/battle/BattleRules.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"

namespace server {
namespace {

constexpr const char* ArenaTopBackground = "ui--sabbath--bg--night";
constexpr const char* ArenaBattleBackground = "ui--sabbath--bg--dusk";
constexpr const char* ArenaShopId = "4_1";

// Counts the free refreshes only; one paid with jewels leaves it alone.
constexpr const char* FreeRefreshCounter = "arena_free_refresh";
constexpr int RefreshRestSeconds = 60;

// Used both for the price shown and for the payment, so that the two agree.
Thing RefreshPrice(Call& call) { return Things::Jewels(call.Catalogue.Number("arena.refresh_price")); }

// EnterArena comes before the standing or the career is read, as in the other actions here. The
// rank is described from the score alone, so the place on the ladder is added afterwards.
SabbathTopResponse DescribeArenaTop(Call& call) {
  EnterArena(call);
  SabbathTopResponse top{.EndTime = TimeText(call.Calendar.WeekEnd),
                         .UserSabbathRank = DescribeArenaRank(call.Catalogue, call.Mine<ArenaStanding>().Score),
                         .ConsecutiveWinsCount = call.Mine<ArenaCareer>().Streak,
                         .SabbathShopInfo = Rec<SabbathShopInfoResponse>::New({ShopKind::Sabbath, ArenaShopId}),
                         .Bg2dAssetName = ArenaTopBackground,
                         .RemainDailyBonusCount = ArenaDailyBonus::LeftToday(call)};
  top.UserSabbathRank.Edit().Ranking = ArenaLadder(call).PlaceOf(call.UserId());
  // The same description that is made of an opponent, cut down to unit numbers and cards.
  const SabbathUserResponse defence = DescribeDefence(call, call.UserId(), Define::Deck::DefenseDeckNumber);
  for (const auto& unit : defence.DefenseUnitList)
    top.DefenseDeck.emplace_back().Edit() = {unit->UnitNumber, unit->Card};
  return top;
}

// The row ids are rank categories. PayAttacker finds the points for a win in the same rows.
std::vector<Rec<SabbathVictoryRewardResponse>> DescribeVictoryRewards(const Catalogue& catalogue) {
  std::vector<Rec<SabbathVictoryRewardResponse>> rewards;
  for (const ArenaVictoryRow& row : catalogue.All<ArenaVictoryRow>()) {
    ArenaRank rank{.Category = row.Id};
    rewards.emplace_back().Edit() = {rank.CategoryName(catalogue), rank.AssetName(), Describe(catalogue, row.Reward())};
  }
  return rewards;
}

// Also the answer to a refresh, which empties the stored list first and relies on OpponentsOf here
// to supply the opponents again.
SabbathGetOpponentListResponse ListOpponents(Call& call) {
  EnterArena(call);
  const std::vector<ListedOpponent>& opponents = OpponentsOf(call);
  const ArenaCareer& career = call.Mine<ArenaCareer>();
  SabbathGetOpponentListResponse list{
      .ConsecutiveWinsCount = career.Streak,
      .SabbathVictoryRewardList = DescribeVictoryRewards(call.Catalogue),
      .DefaultDeckNumber = career.DeckNumber,
      .Bg2dAssetName = ArenaBattleBackground,
      .SameUserLoseLimitCount = ListedOpponent::LoseLimit,
      .RemainDailyBonusCount = ArenaDailyBonus::LeftToday(call),
      .DailyBonusSabbathScoreCoefficient = ArenaDailyBonus::ScoreTimes,
      .DailyBonusRewardList = {Describe(call.Catalogue, Things::Of(ThingKind::ArenaPoint, 1,
                                                                   call.Catalogue.Number("arena.bonus_points"))),
                               Describe(call.Catalogue, Things::Jewels(call.Catalogue.Number("arena.bonus_jewels")))},
      .MinBonusRangeWinCount = ArenaStreakBonus::FirstWin,
      .MaxBonusRangeWinCount = ArenaStreakBonus::LastWin};
  for (const ListedOpponent& opponent : opponents) {
    SabbathUserResponse& row = list.OpponentList.emplace_back().Edit();
    row = DescribeDefence(call, opponent.UserId, Define::Deck::DefenseDeckNumber);
    // Set after DescribeDefence, because that assignment replaces the whole row.
    row.ResultKind = opponent.Result;
  }
  // PlanArenaBattle strengthens the attackers by the same percentage for the same streak. At 0 the
  // list stays empty instead of showing a bonus of nothing.
  if (int percent = ArenaStreakBonus::Percent(career.Streak)) {
    for (const char* parameter : {Define::Card::ParameterString::Mhp, Define::Card::ParameterString::Atk}) {
      list.SabbathWinCountBonusParameters.emplace_back().Edit() = {parameter, percent};
    }
  }
  return list;
}

// Tells whether and how the list can be refreshed. RefreshOpponents decides by this same answer,
// so the page and the rule follow one calculation.
SabbathGetUpdateOpponentListInfoResponse DescribeRefresh(Call& call) {
  EnterArena(call);
  // With 60 seconds of rest, at 12:00:00 this is 11:59:00. A last refresh at 11:58:10 is raised to
  // it, and being equal to it means enabled. One at 11:59:40 stays as it is, and the button is
  // off.
  const engine::DateTime restedSince = call.Now - engine::TimeSpan(0, 0, RefreshRestSeconds);
  engine::DateTime last = call.Mine<ArenaCareer>().RefreshTime;
  if (last < restedSince || last > call.Now)
    last = restedSince;  // also before the first, and if the clock was set back
  const Thing price = RefreshPrice(call);
  // If 3 refreshes are free and 1 was counted today, 2 are left. Paid ones do not lower the
  // number.
  return {
      .LeftUpdateCount = call.Catalogue.Number("arena.free_refreshes") - CountOf(call, FreeRefreshCounter, Period::Day),
      .UpdateKindList = {Rec<SabbathUpdateKindResponse>::New({.UpdateKind = SabbathOpponentUpdateKind::FREE}),
                         Rec<SabbathUpdateKindResponse>::New(
                             {SabbathOpponentUpdateKind::JEWEL,
                              Rec<SabbathConsumeMoukoResponse>::New({price.Kind, price.Id, price.Amount})})},
      .IsEnabled = last == restedSince,
      .UpdateRecoveredTime = TimeText(last),
      .UpdateRecoverInterval = RefreshRestSeconds};
}

// The checks and the payment come before any change to the list, so a refused refresh leaves the
// opponents and the streak as they were.
SabbathGetOpponentListResponse RefreshOpponents(Call& call, const SabbathUpdateOpponentListRequest& request) {
  const SabbathGetUpdateOpponentListInfoResponse refresh = DescribeRefresh(call);
  Require(refresh.IsEnabled, "the list was refreshed a moment ago");
  if (request.OpponentUpdateKind == SabbathOpponentUpdateKind::JEWEL) {
    Spend(call, RefreshPrice(call));
  } else {
    // Whatever is not JEWEL has to be FREE, so an unknown kind is refused here too.
    Require(request.OpponentUpdateKind == SabbathOpponentUpdateKind::FREE && refresh.LeftUpdateCount > 0,
            "no free refresh is left");
    Count(call, FreeRefreshCounter);
  }
  RetireOpenBattle(call, BattleKind::Sabbath);  // it belongs to the old list and streak
  // Edited only after the open battle is retired, since its loss is written to the same career;
  // the empty list and the streak of 0 then have the last word.
  ArenaCareer& career = call.Edit<ArenaCareer>();
  career.Opponents.clear();
  career.Streak = 0;
  // Starts the rest that DescribeRefresh measures, after a paid refresh as well as a free one.
  career.RefreshTime = call.Now;
  return ListOpponents(call);
}

// Shows the test defence deck, the one PlanArenaBattle sets against the player in a demo.
SabbathGetDemoBattleDataResponse DescribeTestedDefence(Call& call) {
  EnterArena(call);
  return {Rec<SabbathUserResponse>::New(DescribeDefence(call, call.UserId(), Define::Deck::DefenseTestDeckNumber)),
          ArenaBattleBackground};
}

const ActionTable arenaActions{
    {Define::Api::SabbathAction::Root, DescribeArenaTop},
    {Define::Api::SabbathAction::GetOpponentList, ListOpponents},
    {Define::Api::SabbathAction::GetUpdateOpponentListInfo, DescribeRefresh},
    {Define::Api::SabbathAction::UpdateOpponentList, RefreshOpponents},
    {Define::Api::SabbathAction::GetDemoBattleData, DescribeTestedDefence},
    {Define::Api::SabbathAction::InitializeSabbath, StartArenaBattle},
};

}  // namespace
}  // namespace server
