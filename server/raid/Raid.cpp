/*
 * Keeps one TeamRaid per team with its defeats, the damage done to the present boss, the score and
 * the log. The boss itself is not stored: a RaidBoss is rebuilt from the number of defeats
 * whenever it is needed. A battle goes through HitRaidBoss, which lets StrikeRaidBoss change the
 * record and then pays the team if the boss fell. When the week turns, EndLastWeeksRaid sends
 * gifts by rank and erases the records, so the next raid starts from nothing.
 */
#include "server/raid/Raid.h"

#include <algorithm>
#include <limits>

#include "game/net/records/TeamRaid.h"
#include "server/chat/Chat.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/player/Cards.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Header.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/tables/CardRow.h"
#include "server/team/Teams.h"

namespace server {

namespace {

constexpr int RaidLevelsByLap = 10, TopRaidLevel = 300;

const Table<RaidRewardRow> raidRewardTable("raid/rewards");
const Table<RaidBandRow> raidBandTable("raid/rank_rewards");

// The number of reward rows sets the length of a lap; RaidRewardRow::Check makes sure that the
// chapter has as many stages.
int RaidBossCount(const Catalogue& catalogue) { return static_cast<int>(catalogue.All<RaidRewardRow>().size()); }

const QuestStageRow& RaidStage(const Catalogue& catalogue, int number) {
  return QuestStageOf(catalogue, QuestKind::TeamRaid, "1_1_" + std::to_string(number));
}

// The players who can read what they get.
std::vector<Call*> RealMembersOf(Call& call, const Team& team) {
  std::vector<Call*> members;
  for (const TeamMember& member : team.Members) {
    if (call.Store.Get<Account>(member.UserId).SampleNumber == 0) members.push_back(&call.For(member.UserId));
  }
  return members;
}

// The rewards are granted at once. RaidNews just gathers them, equal things added together, until
// the top screen tells of them.
void PayRaidVictory(Call& member, const std::vector<Thing>& rewards) {
  Grant(member, rewards);
  std::vector<Thing>& untold = member.Edit<RaidNews>().Rewards;
  for (const Thing& reward : rewards) AmountIn(untold, reward) += reward.Amount;
}

// Each card keeps its share of what counts; the strongest takes what the rounding leaves.
int CutRaidDamage(std::vector<RaidCardDamage>& cards, int limit) {
  // In 64 bits, as the damage of several cards may exceed an int.
  int64_t total = 0;
  for (const RaidCardDamage& card : cards) total += card.Damage;
  if (total <= limit) return static_cast<int>(total);
  int rest = limit;
  // Assigns the share and takes it from the rest in one step. Damage of 600 and 300 with a limit
  // of 100 becomes 66 and 33; the 1 left over makes the first 67, so the shares add up to the
  // limit exactly.
  for (RaidCardDamage& card : cards) rest -= card.Damage = static_cast<int>(int64_t{card.Damage} * limit / total);
  std::ranges::max_element(cards, {}, &RaidCardDamage::Damage)->Damage += rest;
  return limit;
}

// To the members who have fought for it, so that joining the best team at the end gains nothing.
void PayRaidRank(Call& call, const Team& team, int rank) {
  const std::vector<RaidLog>& logs = call.Store.Get<TeamRaid>(team.Id).Logs;
  for (const RaidBandRow& band : call.Catalogue.All<RaidBandRow>()) {
    // A band with best 11 and worst 0 takes every rank from 11 on. The loop goes on after a match,
    // so overlapping bands would all pay.
    if (rank < band.Best || (band.Worst > 0 && rank > band.Worst)) continue;
    for (Call* member : RealMembersOf(call, team)) {
      if (std::ranges::count(logs, member->UserId(), &RaidLog::UserId) == 0) continue;
      for (const Thing& reward : band.Rewards) SendGift(*member, reward, call.Catalogue.Text("raid.rank_gift", {rank}));
    }
  }
}

// All raids in the store are of one week.
void EndLastWeeksRaid(Call& call) {
  const std::vector<std::string> ranking = RaidRanking(call);
  if (ranking.empty() || call.Store.Get<TeamRaid>(ranking.front()).Week == call.Calendar.Week) return;
  for (int rank = 1; const std::string& teamId : ranking) {
    // A dissolved team gets nothing but keeps its rank, so the teams behind it don't move up.
    // Payment must come before the erasing, as PayRaidRank reads the logs of the raid.
    if (const Team* team = call.Store.Find<Team>(teamId)) PayRaidRank(call, *team, rank);
    call.Store.Erase<TeamRaid>(teamId);
    rank++;
  }
}
// The day turns first, and its battles belong to the new week.
const OnWorldDay raidEndBeforeTheDay(EndLastWeeksRaid, -1);
// If the turn of the day has already ended the raid, the ranking is empty or of the new week, and
// nothing is paid twice.
const OnWorldWeek raidEnd(EndLastWeeksRaid);

const OnHeader raidHeader([](Call& call, CommonHeaderResponse& header) {
  const RaidDay day = RaidDayOf(call);
  header.TeamRaid.Edit() = {.RemainChallengeCount = day.ChallengesLeft,
                            .MaxChallengeCount = call.Catalogue.Number("raid.challenges"),
                            .CarryOverTurnCount = day.CarriedTurns};
});

}  // namespace

void RaidRewardRow::Check(const Catalogue& catalogue) const {
  const QuestChapterRow& chapter = QuestChapterOf(catalogue, QuestKind::TeamRaid, RaidStage(catalogue, Id).ChapterId);
  Require(std::ssize(chapter.Stages(catalogue, QuestDifficultyKind::Normal)) == RaidBossCount(catalogue),
          "each boss of the raid has its rewards");
}

// With 5 bosses, 7 defeats lead to lap 2 and stage 3: 7 / 5 + 1 and 7 % 5 + 1. The other
// constructor reverses it: 1 * 5 + 3 - 1 is 7 again.
RaidBoss::RaidBoss(const Catalogue& catalogue, int defeats)
    : RaidBoss(catalogue, defeats / RaidBossCount(catalogue) + 1,
               RaidStage(catalogue, defeats % RaidBossCount(catalogue) + 1)) {}

RaidBoss::RaidBoss(const Catalogue& catalogue, int lap, const QuestStageRow& stage)
    : Defeats((lap - 1) * RaidBossCount(catalogue) + stage.Number - 1),
      Lap(lap),
      Stage(&stage),
      Encounter(stage),
      Rewards(&catalogue.Get<RaidRewardRow>(stage.Number)) {
  // The first lap adds its 10 levels too: a stage of level 20 has 30 in lap 1 and 50 in lap 3.
  // Must be set before MaxHp is read, as the enemy's HP is worked out from this encounter.
  Encounter.Level = std::min(stage.Level + RaidLevelsByLap * lap, TopRaidLevel);
  MaxHp = Encounter.Waves(catalogue, 0).front().front().Mhp;
}

int TeamRaid::HpOf(const RaidBoss& boss) const {
  // Its row may have changed since it was hit: the next fight ends it.
  if (boss.Defeats == Defeats) return std::max(boss.MaxHp - BossDamage, 0);
  // Bosses before the present one are beaten, those after it untouched.
  return boss.Defeats < Defeats ? 0 : boss.MaxHp;
}

// By its date, not by the player's own turn of the day: a captain changes it for a member who is away.
RaidDay RaidDayOf(Call& call) {
  const RaidDay& day = call.Mine<RaidDay>();
  if (day.Day == call.Calendar.Day) return day;
  // The rest starts afresh: no carried turns and no used cards.
  return {.Day = call.Calendar.Day, .ChallengesLeft = call.Catalogue.Number("raid.challenges")};
}

// Stores today's state before handing it out, so a change can't land on the remains of an earlier
// day.
RaidDay& EditRaidDay(Call& call) { return call.Edit<RaidDay>() = RaidDayOf(call); }

bool SeeRaidBoss(Call& call) {
  // Team, week and defeats together name one boss, so a change of team, a new week or a defeat
  // each make it new again.
  std::string boss =
      TeamIdOf(call) + ":" + std::to_string(call.Calendar.Week) + ":" + std::to_string(RaidOf(call).Defeats);
  if (call.Mine<RaidNews>().SeenBoss == boss) return false;
  call.Edit<RaidNews>().SeenBoss = boss;
  return true;
}

const TeamRaid& RaidOf(Call& call) {
  Require(TeamOf(call) != nullptr, ErrorCodeKind::TeamRaidNotInTeam);
  return call.Store.Get<TeamRaid>(TeamIdOf(call));
}

const RaidLog& StrikeRaidBoss(Call& call, std::vector<RaidCardDamage> cards) {
  // Built before the record changes, since a defeat below moves the raid on to the next boss.
  const RaidBoss boss(call.Catalogue, RaidOf(call).Defeats);
  TeamRaid& raid = call.Store.Edit<TeamRaid>(TeamIdOf(call));
  raid.Week = call.Store.Edit<Team>(TeamIdOf(call)).LastRaidWeek = call.Calendar.Week;
  // Limited to the HP left, so damage beyond it counts neither for the score nor for the cards.
  const int damage = CutRaidDamage(cards, raid.HpOf(boss));
  raid.BossDamage += damage;
  // Stops at the largest int instead of overflowing.
  raid.Score += std::min(damage, std::numeric_limits<int>::max() - raid.Score);
  // Logged after the damage is added, so the entry holds the HP left after this battle;
  // HitRaidBoss recognises a defeat by its 0.
  raid.Logs.push_back(
      {call.Store.NextId("raid_log"), call.UserId(), boss.Defeats, damage, raid.HpOf(boss), std::move(cards)});
  if (raid.HpOf(boss) == 0) {
    raid.Defeats++;
    raid.BossDamage = 0;
  }
  return raid.Logs.back();
}

const RaidLog& HitRaidBoss(Call& call, std::vector<RaidCardDamage> cards) {
  const RaidLog& log = StrikeRaidBoss(call, std::move(cards));
  if (log.HpLeft > 0) return log;
  // Rebuilt from the log entry, because the raid already stands at the next boss.
  const RaidBoss boss(call.Catalogue, log.Boss);
  for (Call* member : RealMembersOf(call, *TeamOf(call))) PayRaidVictory(*member, boss.Rewards->Victory);
  AnnounceRaidBoss(call, boss.Stage->Name);
  return log;
}

std::vector<Rec<TeamRaidDamageReportResponse>> DescribeRaidDamage(Call& call,
                                                                  const std::vector<RaidCardDamage>& cards) {
  const CardDescriber describe(call);
  std::vector<Rec<TeamRaidDamageReportResponse>> reports;
  for (const RaidCardDamage& card : cards) {
    // A card that has left the catalogue is missing from the report, though its damage remains in
    // the log's total.
    if (!call.Catalogue.Find<CardRow>(card.CardId)) continue;
    reports.emplace_back().Edit() = {
        describe.WithoutDetail(NewCard(call.Catalogue, card.CardId, {card.Level, card.LimitBreaks})), card.Damage};
  }
  return reports;
}

std::vector<std::string> RaidRanking(Call& call) {
  struct Place {
    int Score, LastLogId;
    const std::string* TeamId;
  };
  std::vector<Place> places;
  for (auto [teamId, raid] : call.Store.All<TeamRaid>()) places.push_back({raid.Score, raid.Logs.back().Id, &teamId});
  std::sort(places.begin(), places.end(), [](const Place& a, const Place& b) {
    // With equal scores the lower last log id wins: ids rise across the world, so that team
    // reached its score earlier.
    return a.Score != b.Score ? a.Score > b.Score : a.LastLogId < b.LastLogId;
  });
  std::vector<std::string> teamIds;
  teamIds.reserve(places.size());
  // The ids are copied out, which lets EndLastWeeksRaid erase raids while it walks the list.
  for (const Place& place : places) teamIds.push_back(*place.TeamId);
  return teamIds;
}

}  // namespace server
