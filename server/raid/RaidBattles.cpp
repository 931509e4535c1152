// What a battle of the raid costs, and what its end does to the team.
#include <algorithm>

#include "game/core/define/Deck.h"
#include "game/core/define/TeamRaid.h"
#include "game/net/records/TeamRaid.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/raid/Raid.h"
#include "server/team/Teams.h"

namespace server {

namespace {

// A player's open battle.
struct RaidFight {
  // Admit writes this record afresh and notes the payment, Plan adds the team and the boss, and
  // Settle takes it out again.
  bool IsDemo = false;
  // The day whose challenge or turns paid for the battle. A refund and the wear of the cards apply
  // on that day alone; -1 is a battle that nobody has paid for, such as a demo.
  int PaidDay = -1;
  int CarriedTurns = 0;  // that it was paid with; 0: a challenge
  std::string TeamId;    // for which it counts; empty: for nobody
  // The raid's count of defeats at the start: 7 means that seven bosses had fallen. If the count
  // differs at the end, this boss has fallen in the meantime.
  int Boss = 0;
  FIELDS(IsDemo, PaidDay, CarriedTurns, TeamId, Boss)
};

// The deck of the last start, demos included, which DescribeStage offers as the default.
struct RaidDeckChoice {
  int Number = Define::Deck::TeamRaidDeckNumber;
  FIELDS(Number)
};

// A stage names a boss but not the lap. The inner RaidBoss finds the lap from the team's defeats,
// the outer one the stage's boss within it, whether he is beaten, present or still to come.
RaidBoss BossOfPresentLap(Call& call, const QuestStageRow& stage) {
  return {call.Catalogue, RaidBoss(call.Catalogue, RaidOf(call).Defeats).Lap, stage};
}

// Compares the catalogue's CardId and not the player's own card, so a second copy of a used card
// is refused as well.
bool HasUsedMainCard(Call& call, const RaidDay& day, int deckNumber) {
  return std::ranges::any_of(DeckOf(call, deckNumber).MainCards(), [&](int userCardId) {
    return std::ranges::count(day.UsedCardIds, call.Mine<CardBox>().Get(userCardId).CardId) > 0;
  });
}

// Gives back just what Admit took: the carried turns, or one challenge if there were none. After
// midnight there is nothing to give back, since the new day has its own challenges.
void RefundRaidFight(Call& call, const RaidFight& fight) {
  if (fight.PaidDay != call.Calendar.Day) return;
  RaidDay& day = EditRaidDay(call);
  day.CarriedTurns = fight.CarriedTurns;
  if (fight.CarriedTurns == 0) day.ChallengesLeft++;
}

class TeamRaidRules : public EventRules {
public:
  TeamRaidRules() : EventRules(QuestKind::TeamRaid) {}

  // Holds for the present boss and for those already beaten. DescribeStage compares with a strict
  // less, so the present boss is released but not cleared.
  bool IsReleased(Call& call, const QuestStageRow& stage) const override {
    return BossOfPresentLap(call, stage).Defeats <= RaidOf(call).Defeats;
  }

  Encounter EncounterOf(Call& call, const QuestStageRow& stage) const override {
    return BossOfPresentLap(call, stage).Encounter;
  }

  std::vector<Drop> Drops(Call&, const QuestStageRow&) const override { return {}; }

  Rec<QuestSelectorStageResponse> DescribeStage(Call& call, const QuestStageRow& stage) const override {
    Rec<QuestSelectorStageResponse> record = EventRules::DescribeStage(call, stage);
    record.Edit().HasCleared = BossOfPresentLap(call, stage).Defeats < RaidOf(call).Defeats;
    record.Edit().DefaultDeckNumber = call.Mine<RaidDeckChoice>().Number;
    return record;
  }

  // Counts challenges alone; carried turns allow one more start that isn't in this number.
  int FreeFightsToday(Call& call) const override {
    bool canFight = !TeamIdOf(call).empty() && Schedule(call) == EventSchedule::InPeriod;
    return canFight ? RaidDayOf(call).ChallengesLeft : 0;
  }

  // The order matters: what holds for demos too comes first, then the boss, then the means to pay,
  // and the payment last, when nothing can refuse the start any more.
  void Admit(Call& call, const QuestStageRow& stage,
             const QuestSelectorInitializeStageRequest& request) const override {
    const RaidBoss boss = BossOfPresentLap(call, stage);
    const int ahead = boss.Defeats - RaidOf(call).Defeats;
    if (Schedule(call) != EventSchedule::InPeriod) {
      throw Refusal(ErrorCodeKind::TeamRaidCannotChallenge, Define::TeamRaid::DisableText::TeamRaidNotInPeriod);
    }
    Require(KindOfDeck(request.DeckNumber) == DeckKind::TeamRaid, "the deck is not for the raid");
    call.Edit<RaidDeckChoice>().Number = request.DeckNumber;
    // Replaces the whole record, so that no payment, team or boss of an earlier battle stays in
    // it.
    RaidFight& fight = call.Edit<RaidFight>() = {.IsDemo = request.IsDemo};
    if (request.IsDemo) return;

    // No screen offers a boss who is still to come: the one that asks for him is of the lap before.
    const bool isBeaten = ahead < 0 || (ahead > 0 && boss.Lap > 1);
    Require(!isBeaten, ErrorCodeKind::TeamRaidAlreadyCleared);
    Require(ahead == 0, ErrorCodeKind::TeamRaidStageNotReleased);
    // A screen of yesterday goes on with turns that have ended, and would pay with a challenge.
    const RaidDay& shown = call.Mine<RaidDay>();
    // The stored day has to be looked at before EditRaidDay hands out the one that pays.
    Require(shown.Day == call.Calendar.Day || shown.CarriedTurns == 0, ErrorCodeKind::TeamRaidCannotChallenge);
    RaidDay& day = EditRaidDay(call);
    Require(day.CarriedTurns > 0 || day.ChallengesLeft > 0, ErrorCodeKind::TeamRaidCannotChallenge);
    Require(!HasUsedMainCard(call, day, request.DeckNumber), ErrorCodeKind::TeamRaidContainsLimitCard);
    fight.PaidDay = day.Day;
    // Carried turns go all at once and spare the challenge: with 19 of them the battle gets 19,
    // the day keeps 0 and ChallengesLeft stays as it is.
    fight.CarriedTurns = std::exchange(day.CarriedTurns, 0);
    if (fight.CarriedTurns == 0) day.ChallengesLeft--;
  }

  BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const override {
    BattlePlan plan = EventRules::Plan(call, stage, std::move(allies));
    plan.IsNotAutoRound = true;
    plan.IsFirstVisit = CountOf(call, Counter::Raid) == 0;  // no stage is ever cleared here
    RaidFight& fight = call.Edit<RaidFight>();
    // A demo keeps the HP and the turn limit of the common plan, and its empty TeamId makes Settle
    // count it for nobody.
    if (fight.IsDemo) return plan;
    const RaidBoss boss = BossOfPresentLap(call, stage);
    fight.TeamId = TeamIdOf(call);
    fight.Boss = boss.Defeats;
    // The boss starts with what the team has left of him, while his Mhp stays the full value that
    // Settle reports.
    plan.Waves.front().front().StartHp = RaidOf(call).HpOf(boss);
    if (fight.CarriedTurns > 0) plan.TurnLimit = fight.CarriedTurns;
    return plan;
  }

  BattleResultResponse Settle(Call& call, const QuestStageRow&, const BattlePlan& plan,
                              const BattleOutcome& outcome) const override {
    // Taking the record out leaves an empty one behind, so the same battle can't be counted or
    // refunded a second time.
    const RaidFight fight = std::exchange(call.Edit<RaidFight>(), {});
    std::vector<RaidCardDamage> cards;
    for (size_t i = 0; i < plan.Allies.size(); i++) {
      const Combatant& ally = plan.Allies[i];
      cards.push_back({ally.CardId, ally.Level, ally.LimitBreaks, outcome.DamageByAlly[i]});
    }
    // These are the battle's own figures. They stand for demos and for battles that don't count;
    // CountBattle replaces them with the team's.
    TeamRaidBattleResultResponse told{.TotalDamage = outcome.TotalDamage,
                                      .BossMaxHp = plan.Waves.front().front().Mhp,
                                      .BossRemainHp = outcome.RivalHp};
    // A battle that began in another week, or ends after the fighting, belongs to no raid that is
    // still open.
    const bool isInTime = plan.Week == call.Calendar.Week && Schedule(call) == EventSchedule::InPeriod;
    const bool isForTeam = isInTime && !fight.TeamId.empty();
    told.IsAlreadyCleared = isForTeam && RaidOf(call).Defeats != fight.Boss;

    // Bonds don't deepen here: the raid's result has no place to tell of it.
    BattleResultResponse result{.UserLvUp = AddExperience(call, 0)};
    if (told.IsAlreadyCleared) RefundRaidFight(call, fight);
    if (isForTeam && !told.IsAlreadyCleared) {
      if (outcome.IsWon()) Count(call, Counter::Win);
      cards = CountBattle(call, fight, std::move(cards), outcome.TurnsLeft, told);
    }
    told.DamageReportList = DescribeRaidDamage(call, cards);
    result.TeamRaidBattleResult.Edit() = std::move(told);
    return result;
  }

private:
  // Returns the damage that has counted: team mates may have hit the boss since the battle began.
  static std::vector<RaidCardDamage> CountBattle(Call& call, const RaidFight& fight, std::vector<RaidCardDamage> cards,
                                                 int turnsLeft, TeamRaidBattleResultResponse& told) {
    // Comes first because all that follows depends on the log: the damage that counted and the HP
    // left to the team's boss.
    const RaidLog& log = HitRaidBoss(call, std::move(cards));
    RaidDay& day = EditRaidDay(call);
    // A battle paid for yesterday still hurts the boss, but wears out no cards of today and
    // carries no turns into it.
    if (fight.PaidDay == day.Day) {
      for (const RaidCardDamage& card : log.Cards) day.UsedCardIds.push_back(card.CardId);
      // It is the team's boss that must be at 0, so a battle can fell him with the help of hits
      // that came after its start.
      if (log.HpLeft == 0) day.CarriedTurns = turnsLeft;
    }
    Count(call, Counter::Raid);

    // Looked up by the boss of the battle, since the raid's own count has moved on if he fell.
    const RaidRewardRow& rewards = *RaidBoss(call.Catalogue, fight.Boss).Rewards;
    told.TotalDamage = log.Damage;
    told.BossRemainHp = log.HpLeft;
    if (log.Damage > 0) told.DamageRewardList = Grant(call, rewards.Damage);
    if (fight.CarriedTurns == 0) told.StaminaConsumptionRewardList = Grant(call, rewards.Challenge);
    return log.Cards;
  }

  EventSchedule ScheduleByClock(Call& call) const override { return RankedScheduleOf(call); }
  // Once the fighting is over, that of the results.
  engine::DateTime PeriodEnd(Call& call) const override {
    return Schedule(call) == EventSchedule::InPeriod ? call.Calendar.WeekEnd - CountingTime : call.Calendar.WeekEnd;
  }
};
const TeamRaidRules teamRaidRules;

// So that nobody brings one day's challenges to several teams.
const OnTeamLeft raidOfWhoLeaves([](Call& call, const std::string&, TeamExit exit) {
  // The battle itself goes on, but Settle finds no team and counts it for nobody, even if the
  // player has joined one again by then.
  if (call.Store.Find<RaidFight>(call.UserId())) call.Edit<RaidFight>().TeamId.clear();
  // Whoever loses the team by its dissolution keeps the day's challenges.
  if (exit == TeamExit::Dissolved || teamRaidRules.Schedule(call) != EventSchedule::InPeriod) return;
  RaidDay& day = EditRaidDay(call);
  day.ChallengesLeft = 0;
  day.IsRemovalUntold = exit == TeamExit::Removed;
});

// Without a team the raid decks can't be used, so they shouldn't hold back the cards in them.
const OnHiddenDecks raidDecksWithoutTeam([](Call& call, std::set<int>& hidden) {
  if (!TeamIdOf(call).empty()) return;
  for (int number : DeckNumbers(DeckKind::TeamRaid)) hidden.insert(number);
});

// Who has one deck for the raid refilled it for the day's later fights. The next day it holds the strongest dresses
// again.
void RefillRaidDeck(Call& call) {
  // Main cards in any other raid deck show that the player keeps several, and then nothing is
  // changed.
  for (int number : DeckNumbers(DeckKind::TeamRaid)) {
    if (number != Define::Deck::TeamRaidDeckNumber && !DeckOf(call, number).MainCards().empty()) return;
  }
  const Deck deck = DeckOf(call, Define::Deck::TeamRaidDeckNumber);
  const std::vector<int> usedCards = call.Mine<RaidDay>().UsedCardIds;
  auto isStrongest = [&](int id) { return call.Mine<CardBox>().Get(id).CardId == usedCards.front(); };
  // The test for an empty list must stay in front, as the lambda reads its first entry. A deck
  // that still has the first card used among its main cards was not refilled and stays.
  if (usedCards.empty() || std::ranges::any_of(deck.MainCards(), isStrongest)) return;
  SaveDeck(call, Define::Deck::TeamRaidDeckNumber, FillDeck(call, {.Name = deck.Name}, DeckKind::TeamRaid));
}
const OnPlayerDay newRaidDeck(RefillRaidDeck);

// Cards rest for raid decks alone; other kinds of deck may still be filled with them.
const OnRestingCards raidCardsOfToday([](Call& call, DeckKind kind, std::set<int>& cardIds) {
  if (kind != DeckKind::TeamRaid) return;
  for (int cardId : RaidDayOf(call).UsedCardIds) cardIds.insert(cardId);
});

}  // namespace

const EventRules& RaidRules() { return teamRaidRules; }

}  // namespace server
