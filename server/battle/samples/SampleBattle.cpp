/*
 * Opens prepared battles on a control order and settles them with a made-up result. The order's
 * members are laid over a copy of a table row, which is checked and turned into a plan. Only then
 * is the open battle retired, the dice seeded if asked, the wanted result stored and the new
 * battle opened. Settling builds the usual sample result and lays the stored wishes over it.
 */
#include "server/battle/samples/SampleBattle.h"

#include "game/core/define/Deck.h"
#include "game/net/records/Profiles.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Players.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

constexpr const char* SampleRulesName = "sample";
constexpr int SampleEventPoints = 8, RareTimes = 5;

const Table<SampleBattle> sampleTable("battle/samples");

// What the last order wants different in the result.
struct OrderedResult {
  // An empty object, so that reading it over a result changes nothing.
  std::string Json = "{}";
  FIELDS(Json)
};

Party OrderedCards(const Catalogue& catalogue, const std::vector<int>& cardIds, int level) {
  std::vector<OwnedCard> cards;
  for (int cardId : cardIds) {
    const CardRow& row = catalogue.Get<CardRow>(cardId);
    CardGrowth growth;
    // Takes just as many limit breaks as the level needs. If the top levels were 40, 50 and 60,
    // level 45 would take one.
    while (growth.LimitBreaks < Define::Card::ArousalMax && row.TopLevel(catalogue, growth.LimitBreaks) < level) {
      growth.LimitBreaks++;
    }
    // A level beyond what the last limit break allows is cut to that top.
    growth.Level = std::min(level, row.TopLevel(catalogue, growth.LimitBreaks));
    cards.push_back(NewCard(catalogue, cardId, growth));
  }
  return PartyOf(catalogue, cards);
}

void AddOpponent(Call& call, int number, BattlePlan& plan) {
  // Numbers begin at 1, so an arena row that leaves Opponent at 0 is refused here.
  Require(number >= 1 && number <= SamplePlayerCount, "there is no such sample player");
  Call& opponent = call.For(SampleUserId(number));
  plan.Kind = BattleKind::Sabbath;
  // The opponent's defence deck is the one and only wave.
  plan.Waves = {PartyOf(opponent, DeckOf(opponent, Define::Deck::DefenseDeckNumber))};
  plan.Arena.Edit() = {DescribeProfile(call), DescribeProfile(opponent), SabbathUserKind::User};
}

// The second of each wave is rare.
void AddEventTargets(BattlePlan& plan) {
  for (int wave = 1; wave <= std::ssize(plan.Waves); wave++) {
    for (int position = 1; position <= std::ssize(plan.Waves[wave - 1]); position++) {
      bool isRare = position == 2;
      // The ids must be those that the rivals get when their wave is entered, since the points are
      // counted from the ids of the fallen. The second rival is worth 8 × 5 = 40 points, the
      // others 8.
      plan.Nymph.Edit().EventTargetList.emplace_back().Edit() = {RivalId(wave, position),
                                                                 SampleEventPoints * (isRare ? RareTimes : 1), isRare};
    }
  }
}

BattleResultResponse SettleSample(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  // Through text, so that the order changes no record that the plan shares.
  auto result = engine::Json::Read<BattleResultResponse>(
      engine::Json::Write(SampleResult(call, plan, outcome), engine::Absent::LeaveOut));
  // Members that the order did not name keep what SampleResult gave them.
  engine::Json::ReadInto(result, call.Mine<OrderedResult>().Json);
  return result;
}
// A plan carries its rules as a name, so this object and Plan must use the same constant.
const BattleRules sampleRules(SampleRulesName, SettleSample);

// {"Battle": {"Id": "boss", "Seed": 3, "Level": 20, "Result": {"UserLvUp": {"AfterLv": 9}}}}
void OpenOrderedBattle(Call& call, const engine::JsonValue& order) {
  // A copy, so the order's changes do not reach the table.
  SampleBattle sample = call.Catalogue.Get<SampleBattle>(order["Id"].AsText());
  engine::Json::ReadInto(sample, engine::Json::Write(order));
  // Comes after the order is read in, because that may bring other cards or waves. Both this and
  // Plan run before the open battle is retired, so an order that fails here leaves it as it was.
  sample.Check(call.Catalogue);
  BattlePlan plan = sample.Plan(call);
  RetireOpenBattle(call, plan.Kind);
  // Has to happen before the battle opens for its rolls to follow from the seed. Without a seed
  // the dice go on from where they are.
  if (order["Seed"].IsNumber()) call.Dice() = Dice(order["Seed"].AsInt());
  // Replaced even when the order wants nothing, or the wishes of an earlier order would show up in
  // this battle's result.
  call.Edit<OrderedResult>() =
      order["Result"].IsObject() ? OrderedResult{engine::Json::Write(order["Result"])} : OrderedResult{};
  OpenBattle(call, std::move(plan));
}
const ControlOrder battleOrder("Battle", OpenOrderedBattle);

}  // namespace

BattlePlan SampleBattle::Plan(Call& call) const {
  BattlePlan plan{
      .Rules = SampleRulesName,
      .Stage = {.QuestKind = Quest,
                .QuestId = std::to_string(static_cast<int>(Quest)) + "_1",
                .ChapterId = SampleChapterId,
                .StageId = Id,
                .StageName = Title,
                .ChapterName = call.Catalogue.Text("battle.samples")},
      .Place = Place,
      .Allies = Cards.empty() ? PartyOf(call, DeckOf(call, 1)) : OrderedCards(call.Catalogue, Cards, CardLevel),
      .TurnLimit = TurnLimit,
      .Control = Control,
      .CanRetry = CanRetry,
      .IsBossBattle = IsBossBattle,
      .IsDemo = IsDemo,
      .IsFirstVisit = IsFirstVisit,
      .AlliesEndure = AlliesEndure,
      .LastStartCamera = LastStartCamera};
  if (Quest == QuestKind{}) {
    AddOpponent(call, Opponent, plan);
  } else {
    plan.Waves = Waves(call.Catalogue, call.Calendar.Week);
  }
  if (Quest == QuestKind::NymphEvent) AddEventTargets(plan);
  // Comes after the waves are set, since setting them replaces the rivals. The 0 of a row that
  // names no HP is what Fighter reads as full.
  for (Combatant& ally : plan.Allies) ally.StartHp = AllyHp;
  for (Party& wave : plan.Waves) {
    for (Combatant& rival : wave) rival.StartHp = RivalHp;
  }
  return plan;
}

void SampleBattle::Check(const Catalogue& catalogue) const {
  // The arena takes its rivals from a player's deck, so there is no encounter to check.
  if (Quest != QuestKind{}) Encounter::Check(catalogue);
  // The row is not used; looking it up is the check.
  for (int cardId : Cards) catalogue.Get<CardRow>(cardId);
}

}  // namespace server
