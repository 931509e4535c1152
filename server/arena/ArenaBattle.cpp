/*
 * Runs an arena battle from the request to the settled result. StartArenaBattle plans it, takes
 * stamina and opens it; at the end SettleArenaBattle writes score, history, streak and pay.
 * ArenaStart carries the request and the state of the daily bonus from the start to the end. A
 * demo takes the same path but costs no stamina and leaves score, streak and points alone.
 * Separately, a sample player's daily attack is played out at once and only recorded.
 */
#include "server/arena/ArenaBattle.h"

#include <algorithm>

#include "game/core/define/Deck.h"
#include "game/net/records/Profiles.h"
#include "server/arena/ArenaLadder.h"
#include "server/arena/ArenaRank.h"
#include "server/arena/Opponents.h"
#include "server/battle/BattleRules.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/Conversion.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Stamina.h"

namespace server {
namespace {

// Joins plan and settlement: PlanArenaBattle puts this name into the plan, and arenaRules
// registers SettleArenaBattle under it.
constexpr const char* ArenaRulesName = "arena";
constexpr const char* ArenaPlace = "arena";
constexpr const char* ArenaWinCounter = "arena_win";

const Table<ArenaVictoryRow> victoryRewardTable("arena/victory_rewards");

// What the open battle was started with.
struct ArenaStart {
  std::string Request;
  // The calendar day of the start. A battle that ends on another day is paid by what HadDailyBonus
  // says.
  int Day = 0;
  bool HadDailyBonus = false;  // left for a win
  FIELDS(Request, Day, HadDailyBonus)
};

// Of an open battle: the day of its end decided on its bonus.
const Conversion undatedStarts(1, [](Call& call) {
  if (!call.Store.Find<ArenaStart>(call.UserId())) return;
  ArenaStart& start = call.Edit<ArenaStart>();
  start.Day = call.Calendar.Day;
  start.HadDailyBonus = ArenaDailyBonus::LeftToday(call) > 0;
});

SabbathResultKind ArenaResultOf(BattleEnd end) {
  using enum SabbathResultKind;
  // Whatever is neither won nor drawn counts as a loss.
  return end == BattleEnd::Won ? Win : end == BattleEnd::Drawn ? Draw : Lose;
}

SabbathResultKind ForOtherSide(SabbathResultKind result) {
  using enum SabbathResultKind;
  return result == Win ? Lose : result == Lose ? Win : result;
}

// Returns what it really changed by: a score ends at 0.
int AddArenaScore(Call& call, int change) {
  ArenaStanding& standing = call.Edit<ArenaStanding>();
  // With a score of 5, a change of -10 becomes max(-10, -5) = -5, and the score ends at 0. A gain
  // passes unchanged, as the score is not negative.
  change = std::max(change, -standing.Score);
  standing.Score += change;
  standing.BestScore = std::max(standing.BestScore, standing.Score);
  return change;
}

// Into the history and the week's record, and onto the score.
int RecordArenaBattle(Call& call, const PastArenaBattle& battle) {
  ArenaCareer& career = call.Edit<ArenaCareer>();
  // Newest first. Each call adds one entry, so dropping one from the end keeps the length.
  career.History.insert(career.History.begin(), battle);
  if (career.History.size() > ArenaCareer::HistoryLength) career.History.pop_back();
  bool isWon = battle.Result == SabbathResultKind::Win;
  (battle.IsAttack ? career.Current.Attacks : career.Current.Defences)++;
  (battle.IsAttack ? career.Current.AttackWins : career.Current.DefenceWins) += isWon;

  if (battle.Result == SabbathResultKind::Draw) return 0;
  // Either side loses this in a defeat. A defender who wins gains the same number, while an
  // attacker who wins gains victory_score.
  const int atStake = call.Catalogue.Number("arena.defeat_score");
  return AddArenaScore(call, !isWon            ? -atStake
                             : battle.IsAttack ? call.Catalogue.Number("arena.victory_score")
                                               : atStake);
}

// A win lengthens the streak, a loss ends it and a draw keeps it.
void MarkOpponent(ArenaCareer& career, const std::string& opponentId, SabbathResultKind result) {
  if (result == SabbathResultKind::Win) career.Streak++;
  if (result == SabbathResultKind::Lose) career.Streak = 0;
  auto row = std::ranges::find(career.Opponents, opponentId, &ListedOpponent::UserId);
  if (row == career.Opponents.end()) return;  // the week has turned during the battle
  // Losses counts the player's defeats by this opponent. From LoseLimit on the row shows
  // OverLoseLimit, before that the latest result.
  row->Losses += result == SabbathResultKind::Lose;
  row->Result = row->Losses >= ListedOpponent::LoseLimit ? SabbathResultKind::OverLoseLimit : result;
}

// earlierBonus is empty for a battle that began today; otherwise it tells whether a bonus was left
// on the day of the start. The new score is already stored, but side still holds the one from
// before, and that one picks the category for the pay.
void PayAttacker(Call& call, bool isWon, std::optional<bool> earlierBonus, SabbathBattleUserResultResponse& side) {
  int category = ArenaRank::Of(side.SabbathScore).Category;
  side.ReceivedSabbathPoint =
      isWon ? call.Catalogue.Get<ArenaVictoryRow>(category).Points : call.Catalogue.Number("arena.defeat_points");
  Grant(call, Things::Of(ThingKind::ArenaPoint, 1, side.ReceivedSabbathPoint));
  side.IsDailyBonus = isWon && earlierBonus.value_or(ArenaDailyBonus::LeftToday(call) > 0);
  if (side.IsDailyBonus) {
    // The win has already brought victory_score once, so only the rest is added: with a score of
    // 10 and a factor of 3 that would be 10 * (3 - 1) = 20 more.
    side.ReceivedDailyBonusSabbathScore =
        AddArenaScore(call, call.Catalogue.Number("arena.victory_score") * (ArenaDailyBonus::ScoreTimes - 1));
    side.ReceivedDailyBonusSabbathPoint = call.Catalogue.Number("arena.bonus_points");
    Grant(call, Things::Of(ThingKind::ArenaPoint, 1, side.ReceivedDailyBonusSabbathPoint));
    side.ReceivedDailyBonusJewel = call.Catalogue.Number("arena.bonus_jewels");
    Grant(call, Things::Jewels(side.ReceivedDailyBonusJewel));
  }
  // Counted after the bonus is decided, or the last bonus win of a day would find none left. A win
  // from an earlier day's start does not use up one of today's.
  if (isWon && !earlierBonus) Count(call, ArenaWinCounter);
  Count(call, Counter::Arena);
}

// The numbers stay those from before, which the result counts up from; the emblem is the new one.
void ShowNewRank(Call& call, SabbathBattleUserResultResponse& side) {
  int score = call.Mine<ArenaStanding>().Score;
  side.UserProfile.Edit().SabbathRank = DescribeArenaRank(call.Catalogue, score);
  // The rank's id also changes on the way down, so a higher score is required as well.
  side.IsRankUp = score > side.SabbathScore && ArenaRank::Of(score).Id() != ArenaRank::Of(side.SabbathScore).Id();
}

int ExperienceBy(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  if (plan.IsDemo) return 0;
  return call.Catalogue.Number(outcome.IsWon() ? "arena.victory_experience" : "arena.defeat_experience");
}

BattleResultResponse SettleArenaBattle(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  const std::string& opponentId = plan.Arena->TargetUserProfile->UserId;
  BattleResultResponse result;
  const ArenaStart& start = call.Mine<ArenaStart>();
  std::optional<bool> earlierBonus;
  // Stays empty if the battle began today. In a demo the day may be that of an older start, but
  // then the value is not used.
  if (start.Day != call.Calendar.Day) earlierBonus = start.HadDailyBonus;
  result.SabbathBattleResult.Edit() = plan.IsDemo
                                          ? UnchangedArenaResult(call, opponentId)
                                          : SettleAttack(call, opponentId, ArenaResultOf(outcome.End), earlierBonus);
  // The profiles tell the level from before: it rises on the next page.
  result.UserLvUp = AddExperience(call, ExperienceBy(call, plan, outcome));
  return result;
}
const BattleRules arenaRules(ArenaRulesName, SettleArenaBattle);

// Overnight the sample player who is nearest in score tries the player's defence. The player's own dice stay as they
// are.
void SufferSampleAttack(Call& call) {
  const Deck defence = DeckOf(call, Define::Deck::DefenseDeckNumber);
  if (defence.MainCards().empty()) return;
  for (const ArenaLadder::Rung& other : ArenaLadder(call).Around(call.UserId())) {
    // Passes over players without a sample number. The first sample player in the ladder's order
    // attacks, and the return below keeps it to one attack.
    if (call.Store.Get<Account>(other.UserId).SampleNumber == 0) continue;
    Call& attacker = call.For(std::string(other.UserId));
    // Names no rules, since it is played out here and never opened: SettleArenaBattle does not
    // run, so there are no points, no experience and no change of streak.
    BattlePlan plan{.Kind = BattleKind::Sabbath,
                    .Place = ArenaPlace,
                    .Allies = PartyOf(attacker, DeckOf(attacker, 1)),
                    .Waves = {PartyOf(call, defence)}};
    SabbathResultKind result = ArenaResultOf(PlayOut(call.Catalogue, plan, attacker.Dice().Split()).End);
    RecordArenaBattle(attacker, {call.UserId(), true, result});
    RecordArenaBattle(call, {attacker.UserId(), false, ForOtherSide(result)});
    return;
  }
}
const OnPlayerDay sampleAttack(SufferSampleAttack);

}  // namespace

// Held at 0, because wins are counted on after the bonus is used up: 3 bonus wins and 5 wins today
// give 0 and not -2.
int ArenaDailyBonus::LeftToday(Call& call) {
  return std::max(call.Catalogue.Number("arena.bonus_wins") - CountOf(call, ArenaWinCounter, Period::Day), 0);
}

// From FirstWin on, the wins before it count too. If FirstWin were 2, LastWin 5 and each win worth
// 10, a streak of 1 would give 0, 2 would give 20 and 8 would give 50.
int ArenaStreakBonus::Percent(int streak) { return streak < FirstWin ? 0 : PercentPerWin * std::min(streak, LastWin); }

// Checks the request and builds the battle, but takes no stamina and opens nothing. A demo sets
// the player's own test defence against the chosen deck and skips the list, the streak and the
// bonus.
BattlePlan PlanArenaBattle(Call& call, const SabbathInitializeSabbathRequest& request) {
  Require(KindOfDeck(request.DeckNumber) == DeckKind::Default, "that deck cannot attack");
  const std::string opponentId = request.IsDemo ? call.UserId() : std::to_string(request.OpponentUserId);
  Party attackers = PartyOf(call, DeckOf(call, request.DeckNumber));
  if (!request.IsDemo) {
    const std::vector<ListedOpponent>& list = OpponentsOf(call);
    auto row = std::ranges::find(list, opponentId, &ListedOpponent::UserId);
    Require(row != list.end() && request.SabbathUserKind == KindOfOpponent(opponentId), "no opponent of the list");
    Require(row->IsOpen(), "that opponent cannot be fought again");
    Strengthen(attackers, ArenaStreakBonus::Percent(call.Mine<ArenaCareer>().Streak));
    // Replaces the whole record, the request included, so StartArenaBattle has to store the
    // request after planning.
    call.Edit<ArenaStart>() = {.Day = call.Calendar.Day, .HadDailyBonus = ArenaDailyBonus::LeftToday(call) > 0};
  }
  Call& defender = DefenderOf(call, opponentId);
  int defence = request.IsDemo ? Define::Deck::DefenseTestDeckNumber : Define::Deck::DefenseDeckNumber;
  return {.Rules = ArenaRulesName,
          .Kind = BattleKind::Sabbath,
          .Stage = {.StageName = Define::Battle::Const::SabbathName},
          .Place = ArenaPlace,
          .Allies = std::move(attackers),
          .Waves = {PartyOf(defender, DeckOf(defender, defence))},
          .IsDemo = request.IsDemo,
          .Arena = Rec<SabbathBattleMasterResponse>::New(
              {DescribeProfile(call), DescribeOpponent(call, opponentId), KindOfOpponent(opponentId)})};
}

void StartArenaBattle(Call& call, const SabbathInitializeSabbathRequest& request) {
  EnterArena(call);
  std::string start = engine::Json::Write(request);
  // The same request while its battle is still open goes on with that battle: it is not lost, and
  // stamina is not taken again.
  if (HasOpenBattle(call, BattleKind::Sabbath) && call.Mine<ArenaStart>().Request == start) return;
  RetireOpenBattle(call, BattleKind::Sabbath);  // that loss may end the streak or close the row
  BattlePlan plan = PlanArenaBattle(call, request);
  // After planning, so that a refused deck or opponent is found before stamina is taken.
  if (!request.IsDemo) {
    SpendStamina(call, StaminaKind::Arena, 1);
    call.Edit<ArenaCareer>().DeckNumber = request.DeckNumber;
  }
  call.Edit<ArenaStart>().Request = std::move(start);
  OpenBattle(call, std::move(plan));
}

// Rows count from 1: row 1 is list[0], and the last valid row equals the size of the list.
SabbathInitializeSabbathRequest AttackOnRow(Call& call, int row) {
  const std::vector<ListedOpponent>& list = OpponentsOf(call);
  Require(row >= 1 && row <= std::ssize(list), "the list has no such row");
  const std::string& userId = list[row - 1].UserId;
  return {.DeckNumber = 1, .OpponentUserId = std::stoi(userId), .SabbathUserKind = KindOfOpponent(userId)};
}

SabbathBattleResultResponse SettleAttack(Call& call, const std::string& opponentId, SabbathResultKind result,
                                         std::optional<bool> earlierBonus) {
  // Taken before anything is recorded: the pay and the change of rank are worked out against these
  // earlier scores.
  SabbathBattleResultResponse sides = UnchangedArenaResult(call, opponentId);
  SabbathBattleUserResultResponse& attacker = sides.MyUserSabbathResult.Edit();
  attacker.ReceivedSabbathScore = RecordArenaBattle(call, {opponentId, true, result});
  MarkOpponent(call.Edit<ArenaCareer>(), opponentId, result);
  PayAttacker(call, result == SabbathResultKind::Win, earlierBonus, attacker);
  ShowNewRank(call, attacker);
  // Only an opponent of kind User gets an entry in the history and a change of score. Points,
  // jewels and experience go to the attacker alone.
  if (KindOfOpponent(opponentId) == SabbathUserKind::User) {
    SabbathBattleUserResultResponse& defender = sides.TargetUserSabbathResult.Edit();
    Call& opponent = call.For(opponentId);
    defender.ReceivedSabbathScore = RecordArenaBattle(opponent, {call.UserId(), false, ForOtherSide(result)});
    ShowNewRank(opponent, defender);
  }
  return sides;
}

// Both sides as they stand now, with nothing received: the whole answer for a demo and the
// starting point for SettleAttack. The points and jewels owned are filled in for the player's own
// side only.
SabbathBattleResultResponse UnchangedArenaResult(Call& call, const std::string& opponentId) {
  auto sideOf = [&](const std::string& userId) {
    Rec<UserProfileResponse> profile = DescribeOpponent(call, userId);
    return Rec<SabbathBattleUserResultResponse>::New({.UserProfile = profile,
                                                      .SabbathScore = profile->SabbathRank->Score,
                                                      .SabbathUserKind = KindOfOpponent(userId)});
  };
  SabbathBattleResultResponse sides{sideOf(call.UserId()), sideOf(opponentId)};
  sides.MyUserSabbathResult.Edit().SabbathPoint = Owned(call, Things::Of(ThingKind::ArenaPoint, 1));
  sides.MyUserSabbathResult.Edit().TotalJewel = Owned(call, Things::Jewels(1));
  return sides;
}

}  // namespace server
