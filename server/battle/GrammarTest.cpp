/*
 * Fights two thousand seeded battles with random parties and choices and holds each answer against
 * LogChecker. The constructor gathers plans and parties; Fight picks among them, Choose plays and
 * Close ends the battle and checks its settlement. All battles share the set of things seen, which
 * at the end must contain everything that AllThatMustComeUp lists. Actions run directly on the
 * player, so a refusal that had already changed something would show.
 */
#include "server/RulesTest.h"
#include "server/arena/ArenaBattle.h"
#include "server/battle/Battle.h"
#include "server/battle/LogChecker.h"
#include "server/battle/samples/SampleBattle.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/tables/CardRow.h"
#include "server/quest/QuestRules.h"

namespace server {
namespace {

struct CountedEnds {
  int Count = 0;
  bool WasWon = false;
  FIELDS(Count, WasWon)
};

// Stands in for a feature's settlement and only counts, so that Close can tell a battle settled
// once from one settled twice or not at all.
BattleResultResponse CountEnd(Call& call, const BattlePlan&, const BattleOutcome& outcome) {
  CountedEnds& ends = call.Edit<CountedEnds>();
  ends = {ends.Count + 1, outcome.IsWon()};
  return {};
}
const BattleRules countingRules("counting", CountEnd);

// The actions run without cipher and file, but for a restart now and then.
class GrammarTest : public RulesTest {
protected:
  static constexpr int Battles = 2000, Decks = 60, BattlesByRestart = 250, MostChoices = 2000;

  GrammarTest() {
    Begin("veteran");
    Grant(Player(), Things::Jewels(1000000));
    // The samples come first because the stage plans below borrow the allies of the first of them.
    for (const SampleBattle& sample : Player().Catalogue.All<SampleBattle>()) _plans.push_back(sample.Plan(Player()));
    for (const QuestStageRow& stage : Player().Catalogue.All<QuestStageRow>()) {
      if (stage.IsBattle()) _plans.push_back(QuestRules::Of(stage.Kind).Plan(Player(), stage, _plans.front().Allies));
    }
    _plans.push_back(PlanArenaBattle(Player(), AttackOnRow(Player(), 1)));
    // A refused revival is rare even there.
    _plans.insert(_plans.end(), _plans.size() / 8, Player().Catalogue.Get<SampleBattle>("revival").Plan(Player()));
    while (_parties.size() < Decks) _parties.push_back(RandomParty());
  }

  // One to four units of any strength, some with a sub card.
  Party RandomParty() {
    // A copy, so that shuffling leaves the player's own cards in their order.
    std::vector<OwnedCard> cards = Player().Mine<CardBox>().Cards;
    _dice.Shuffle(cards);
    Deck deck;
    for (int unit = 1, card = 0; unit <= Deck::Units; unit++) {
      // The last unit is never left out; otherwise a deck could end up without a main card, which
      // PartyOf refuses.
      if (unit < Deck::Units && _dice.Chance(15)) continue;
      deck.At(unit, Deck::MainSlot) = cards[card++].Id;
      // Taking the next card each time keeps a card from serving twice in a deck.
      if (_dice.Chance(30)) deck.At(unit, 2) = cards[card++].Id;
    }
    Party party = PartyOf(Player(), deck);
    Strengthen(party, _dice.Between(-40, 150));
    return party;
  }

  template <class Answer = NoRequest, class Request = NoRequest>
  Answer Act(const char* action, const Request& request = {}) {
    std::string path = std::string(_kind == BattleKind::Quest ? "QuestBattle/" : "SabbathBattle/") + action;
    // The raw text is kept as well, for comparing two answers character by character.
    _lastJson = ActionTable::Find(path)->Run(Player(), engine::Json::Write(request)).Json;
    return engine::Json::Read<Answer>(_lastJson);
  }

  std::string StoredText() {
    return engine::Json::Write(Player().Store.Get<StoredBattle>(_client.UserId + ":" + engine::NameOf(_kind)));
  }

  // Without the rollback that a refusal would bring.
  void TryIllegalChoice(const LogChecker& checker) {
    std::vector<BattleExecuteSkillRequest> choices = checker.Choices(false);
    // Adds ids that the checker would not come up with: a target without a skill, unknown skills,
    // and a castable skill aimed at a unit that does not exist.
    choices.insert(choices.end(), {{0, 11}, {111, 1}, {-1, 0}, {checker.Choices(true)[0].SkillId, 99}});
    const std::string before = StoredText();
    EXPECT_THROW(Act("ExecuteSkill", _dice.OneOf(choices)), Refusal);
    // With no rollback to hide it, a refusal has to come before anything is written to the stored
    // battle.
    EXPECT_EQ(StoredText(), before);
  }

  // Until it is decided, or the player has had enough.
  void Choose(LogChecker& checker, int autoChance, bool restarts) {
    for (int count = 0; checker.State() == BattleStateKind::InBattle; count++) {
      if (count == MostChoices) throw std::runtime_error("the battle does not end");
      // Now and then the player stops early, and more often when a draw is on offer, which leaves
      // an open battle for Close to end.
      if (_dice.Below(200) == 0 || (checker.LastTurn().CanRequestDraw && _dice.Chance(30))) return;
      if (_dice.Chance(3)) TryIllegalChoice(checker);
      // An empty request leaves the choice to the server; otherwise one of the choices that the
      // checker holds legal is sent.
      auto choice = _dice.Chance(autoChance) ? BattleExecuteSkillRequest{} : _dice.OneOf(checker.Choices(true));
      checker.Executed(choice, Act<BattleExecuteSkillResponse>("ExecuteSkill", choice));
      if (restarts && count == 0) Restart();
      // A loss is resumed far more often, since it has a shape of its own that would seldom come
      // up at 3 percent. After a restart the battle is resumed in any case.
      bool resumes = _dice.Chance(checker.State() == BattleStateKind::Lose ? 30 : 3) || (restarts && count == 0);
      // A victory or a lost arena battle has closed already and has no data left to ask for.
      if (resumes && HasOpenBattle(Player(), _kind)) checker.Resumed(Act<BattleGetBattleDataResponse>("GetBattleData"));
    }
  }

  void Fight(int seed) {
    // Both the test's dice and the player's start from the seed, so each battle has its own
    // reproducible rolls.
    _dice = Dice(seed);
    Player().Dice() = _dice.Split();
    // The count starts from zero for each battle, which lets Close demand exactly 1.
    Player().Edit<CountedEnds>() = {};
    BattlePlan plan = _plans[seed % _plans.size()];
    plan.Rules = "counting";
    if (_dice.Chance(60)) plan.Allies = _dice.OneOf(_parties);
    // A limit of one to four turns brings about losses, and so retries, that strong parties would
    // hardly ever suffer.
    if (plan.CanRetry && _dice.Chance(10)) plan.TurnLimit = _dice.Between(1, 4);
    _kind = plan.Kind;
    OpenBattle(Player(), plan);

    LogChecker checker(Act<BattleGetBattleDataResponse>("GetBattleData"), _seen);
    if (_dice.Chance(10)) {
      // Asking for the data is a plain read: a second answer has to equal the first to the letter.
      const std::string first = _lastJson;
      Act("GetBattleData");
      EXPECT_EQ(_lastJson, first);
    }
    int autoChance = _dice.OneOf(std::array{0, 30, 100});
    // Restarts happen for seeds 0, 250, 500 and so on, eight times in all.
    Choose(checker, autoChance, seed % BattlesByRestart == 0);
    while (checker.State() == BattleStateKind::Lose && plan.CanRetry && _dice.Chance(50)) {
      checker.Retried(Act<QuestBattleRetryResponse>("Retry"));
      Choose(checker, autoChance, false);
    }
    Close(checker);
  }

  void Close(const LogChecker& checker) {
    bool isWon = checker.State() == BattleStateKind::Victory;
    // A lost quest battle stays open, as it may still be retried, while a lost arena battle is
    // over at once.
    bool hasClosed = isWon || (checker.State() == BattleStateKind::Lose && _kind == BattleKind::Sabbath);
    ASSERT_EQ(HasOpenBattle(Player(), _kind), !hasClosed);
    if (!hasClosed) {
      bool draws = checker.LastTurn().CanRequestDraw;
      if (draws) _seen.insert("draw");
      EXPECT_TRUE(Act<BattleRetireResponse>(draws ? "Draw" : "Retire").Result.Has());
    }
    // Once closed, the battle refuses further actions, and its settlement has run once, whichever
    // way it ended.
    EXPECT_THROW(Act("Retire"), Refusal);
    EXPECT_THROW(Act("ExecuteSkill"), Refusal);
    EXPECT_EQ(Player().Mine<CountedEnds>().Count, 1);
    EXPECT_EQ(Player().Mine<CountedEnds>().WasWon, isWon);
  }

  std::vector<std::string> AllThatMustComeUp() {
    std::vector<std::string> all{"shape H",
                                 "shape H empty",
                                 "shape P",
                                 "shape P empty",
                                 "shape P resumed",
                                 "shape C",
                                 "shape R",
                                 "shape R skipped",
                                 "shape R ally",
                                 "shape L",
                                 "state Victory",
                                 "state Lose",
                                 "passive plain",
                                 "passive directed",
                                 "counter by buff",
                                 "counter by passive",
                                 "counter getting up",
                                 "revival",
                                 "retry",
                                 "draw"};
    // Targets, texts and statuses come from the checker's rules, the enum and the table, so a new
    // entry there is demanded here without further work.
    for (auto& [target, rule] : LogChecker::TargetRules()) all.push_back("target " + target);
    for (auto kind : engine::EnumValues<BattleEffectLogTextKind>()) all.push_back("text " + engine::NameOf(kind));
    for (const StatusRow& row : Player().Catalogue.All<StatusRow>()) all.push_back("status " + engine::NameOf(row.Id));
    return all;
  }

  std::vector<BattlePlan> _plans;
  std::vector<Party> _parties;
  Dice _dice;
  BattleKind _kind{};
  std::string _lastJson;
  std::set<std::string> _seen;
};

TEST_F(GrammarTest, HoldsInEveryAnswerOfSeededBattles) {
  for (int seed = 0; seed < Battles; seed++) {
    EXPECT_NO_THROW(Fight(seed));
    // Stops at the first seed that fails, because later battles would only bury its message. The
    // failures of Fight do not end this loop by themselves.
    ASSERT_FALSE(HasFailure()) << "seed " << seed;
  }
  for (const std::string& sight : AllThatMustComeUp()) EXPECT_TRUE(_seen.contains(sight)) << sight << " never came up";
}

}  // namespace
}  // namespace server
