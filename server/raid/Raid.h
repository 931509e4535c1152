#pragma once
#include <string>
#include <vector>

#include "server/event/EventRules.h"

// The team raid: the members of a team wear down the same row of bosses, lap after lap, for a week.
namespace server {

// What the boss of that number gives.
struct RaidRewardRow {
  int Id = 0;
  std::vector<Thing> Victory;    // to all members
  std::vector<Thing> Damage;     // for a battle that has done any
  std::vector<Thing> Challenge;  // for a battle that has cost one

  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Victory, Damage, Challenge)
};

struct RaidBandRow {
  int Best = 0, Worst = 0;  // places; a worst of 0 has no end
  std::vector<Thing> Rewards;
  FIELDS(Best, Worst, Rewards)
};

// One boss of one lap.
struct RaidBoss {
  // The one that follows that many defeats.
  RaidBoss(const Catalogue& catalogue, int defeats);
  RaidBoss(const Catalogue& catalogue, int lap, const QuestStageRow& stage);

  int Defeats;  // that come before it
  int Lap;
  const QuestStageRow* Stage;
  server::Encounter Encounter;
  int MaxHp;
  const RaidRewardRow* Rewards;
};

struct RaidCardDamage {
  int CardId = 0, Level = 1, LimitBreaks = 0;
  int Damage = 0;
  FIELDS(CardId, Level, LimitBreaks, Damage)
};

struct RaidLog {
  int Id = 0;  // later ones are higher, in the whole world
  std::string UserId;
  int Boss = 0;  // its RaidBoss::Defeats
  int Damage = 0, HpLeft = 0;
  std::vector<RaidCardDamage> Cards;
  FIELDS(Id, UserId, Boss, Damage, HpLeft, Cards)
};

// By the team's id, from its first battle to the week's end; it outlives a team that is dissolved.
struct TeamRaid {
  int Week = 0;
  int Defeats = 0;
  int BossDamage = 0;  // of the present one
  int Score = 0;       // all damage
  std::vector<RaidLog> Logs;

  int HpOf(const RaidBoss& boss) const;
  FIELDS(Week, Defeats, BossDamage, Score, Logs)
};

// A player's, in whatever team.
struct RaidDay {
  int Day = -1;
  int ChallengesLeft = 0;
  int CarriedTurns = 0;
  std::vector<int> UsedCardIds;
  bool IsRemovalUntold = false;
  FIELDS(Day, ChallengesLeft, CarriedTurns, UsedCardIds, IsRemovalUntold)
};
RaidDay RaidDayOf(Call& call);
RaidDay& EditRaidDay(Call& call);

// What the top screen has told a player, and what it has still to tell.
struct RaidNews {
  std::string SeenBoss;
  std::vector<Thing> Rewards;  // granted already
  FIELDS(SeenBoss, Rewards)
};
// Returns whether the player had not seen the team's present boss yet.
bool SeeRaidBoss(Call& call);

const EventRules& RaidRules();
// Of the player's team; refuses who has none.
const TeamRaid& RaidOf(Call& call);

// Takes the cards' damage from the team's present boss, as far as it has HP, and logs it. Returns the entry.
const RaidLog& StrikeRaidBoss(Call& call, std::vector<RaidCardDamage> cards);
// The same, and a defeat pays the team and is told in its chat.
const RaidLog& HitRaidBoss(Call& call, std::vector<RaidCardDamage> cards);
std::vector<Rec<TeamRaidDamageReportResponse>> DescribeRaidDamage(Call& call, const std::vector<RaidCardDamage>& cards);

// The ids of the teams that have fought, the best first; of equal ones, who got there first.
std::vector<std::string> RaidRanking(Call& call);

}  // namespace server
