// The battles of the sample players, and the raids of situations and orders.
#include <algorithm>

#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Players.h"
#include "server/raid/Raid.h"
#include "server/team/Teams.h"

namespace server {

namespace {

// The main cards of the player's first deck share it by chance. The players' own dice stay as they are.
std::vector<RaidCardDamage> SampleRaidDamage(Call& member, int damage, Dice& dice) {
  std::vector<RaidCardDamage> cards;
  const std::vector<int> mainCards = DeckOf(member, 1).MainCards();
  for (int left = static_cast<int>(mainCards.size()); int userCardId : mainCards) {
    const OwnedCard& card = member.Mine<CardBox>().Get(userCardId);
    int share = left == 1 ? damage : damage / left * dice.Between(50, 150) / 100;
    cards.push_back({card.CardId, card.Level(), card.LimitBreaks, share});
    damage -= share;
    left--;
  }
  return cards;
}

int RaidBossMaxHp(Call& member) { return RaidBoss(member.Catalogue, RaidOf(member).Defeats).MaxHp; }

// Each takes 1 to 3 % off the boss of its team.
void PlaySampleRaidDay(Call& call, int day, decltype(HitRaidBoss) hit) {
  Dice dice(day);
  for (int number = 1; number <= SamplePlayerCount; number++) {
    Call& member = call.For(SampleUserId(number));
    if (!TeamOf(member)) continue;
    hit(member, SampleRaidDamage(member, RaidBossMaxHp(member) / 1000 * dice.Between(10, 30), dice));
  }
}

const OnWorldDay sampleRaidDay([](Call& call) {
  if (RaidRules().Schedule(call) == EventSchedule::InPeriod) PlaySampleRaidDay(call, call.Calendar.Day, HitRaidBoss);
});

void PlaySampleRaidSoFar(Call& call) {
  for (int day = Calendar(call.Calendar.WeekStart).Day; day <= call.Calendar.Day; day++) {
    PlaySampleRaidDay(call, day, StrikeRaidBoss);
  }
}
const OnNewWorld sampleRaidSoFar(PlaySampleRaidSoFar, 1);

// The sample players of the team take turns; without any, the player does it all.
Call& NextRaidMate(Call& call) {
  std::vector<std::string> mates;
  for (const TeamMember& member : TeamOf(call)->Members) {
    if (call.Store.Get<Account>(member.UserId).SampleNumber > 0) mates.push_back(member.UserId);
  }
  return mates.empty() ? call : call.For(mates[RaidOf(call).Logs.size() % mates.size()]);
}

// {"Raid": {"Defeats": 4, "BossHp": 1, "CarriedTurns": 2}}: team mates fight until the raid has come that far. The
// player has seen it, and nobody is paid.
struct OrderedRaid {
  int Defeats = 0;
  int BossHp = 0;  // 0: as it is
  int CarriedTurns = 0;
  FIELDS(Defeats, BossHp, CarriedTurns)
};

void AdvanceRaid(Call& call, const OrderedRaid& order) {
  Require(order.Defeats < 1000 && order.BossHp >= 0, "no raid comes that far");
  Dice dice(order.Defeats);
  while (RaidOf(call).Defeats <= order.Defeats) {
    const RaidBoss boss(call.Catalogue, RaidOf(call).Defeats);
    int damage = boss.MaxHp / 1000 * dice.Between(150, 350);
    if (boss.Defeats == order.Defeats) {
      if (order.BossHp == 0 || RaidOf(call).HpOf(boss) <= order.BossHp) break;
      damage = std::min(damage, RaidOf(call).HpOf(boss) - order.BossHp);
    }
    Call& mate = NextRaidMate(call);
    StrikeRaidBoss(mate, SampleRaidDamage(mate, damage, dice));
  }
  SeeRaidBoss(call);
  EditRaidDay(call).CarriedTurns = order.CarriedTurns;
}
const ControlOrder raidOrder("Raid", AdvanceRaid);

// {"RaidHit": 5000}: one battle of a team mate, with all that follows from it.
void OrderRaidHit(Call& call, const int& damage) {
  Require(damage >= 0 && damage <= 10'000'000 && TeamOf(call), "no such hit");
  Dice dice(damage);
  Call& mate = NextRaidMate(call);
  HitRaidBoss(mate, SampleRaidDamage(mate, damage, dice));
}
const ControlOrder raidHitOrder("RaidHit", OrderRaidHit);

// {"RaidTeams": 60}: that many more in the ranking, half of them before the player's. The best is dissolved.
void AddRaidTeams(Call& call, const int& count) {
  Require(count >= 0 && count <= 1000, "no such number of teams");
  const int step = 2 * RaidOf(call).Score / (count + 1);
  Dice dice(count);
  for (int number = 1; number <= count; number++) {
    Call& captain = MakePlayer(call);
    captain.Edit<Account>().Name = call.Catalogue.Text("raid.rival_captain", {number});
    Team& team = FoundTeam(captain);
    team.Name = call.Catalogue.Text("raid.rival_team", {number});
    team.IconId = dice.Between(1, 12);
    for (int rest = step * number; rest > 0;) {
      rest -= StrikeRaidBoss(captain, SampleRaidDamage(captain, rest, dice)).Damage;
    }
    if (number == count) DissolveTeam(captain, std::string(team.Id));
  }
}
const ControlOrder raidTeamsOrder("RaidTeams", AddRaidTeams);

const Situation manyTeams({.Name = "many_teams", .Base = "regular", .Build = [](Call& call) {
                             AddRaidTeams(call, 60);
                           }});

void LeadRaidIntoSecondLap(Call& call) {
  AdvanceRaid(call, {.Defeats = 7});
  Dice dice;
  StrikeRaidBoss(call, SampleRaidDamage(call, RaidBossMaxHp(call) / 5, dice));
  AdvanceRaid(call, {.Defeats = 7, .BossHp = 100});
}

const SituationShare raidShares[] = {
    SituationShare({.Of = "captain", .Build = LeadRaidIntoSecondLap, .Turn = 1}),
    SituationShare({.Of = "broke", .Build = [](Call& call) { EditRaidDay(call).ChallengesLeft = 0; }}),
};

}  // namespace

}  // namespace server
