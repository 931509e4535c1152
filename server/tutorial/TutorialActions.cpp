/*
 * Leads a newcomer through numbered steps, each a story or a battle, and keeps the current one in
 * TutorialProgress. Login and each answer name the place to go next, which is worked out from that
 * number. BeginTutorialStep serves the current step. A story is left through EndTutorialStep, a
 * battle through its victory in SettleTutorialBattle, and the last step ends the tutorial.
 */
#include <algorithm>

#include "engine/math/Numbers.h"
#include "game/core/define/Api.h"
#include "game/core/define/Transition.h"
#include "game/net/records/Episodes.h"
#include "game/net/records/Login.h"
#include "game/net/records/Tutorial.h"
#include "server/account/Login.h"
#include "server/battle/BattleRules.h"
#include "server/battle/Encounter.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/tables/CardRow.h"

namespace server {

namespace {

constexpr const char* TutorialRulesName = "tutorial";
constexpr int LastTutorialStep = 8;  // nothing is played in it

struct TutorialStoryRow {
  int Id = 0;  // the step
  std::string Script;
  FIELDS(Id, Script)
};
const Table<TutorialStoryRow> tutorialStoryTable("tutorial/stories");

struct TutorialBattleRow : Encounter {
  int Id = 0;  // the step
  std::string Name;
  std::vector<int> Cards;  // in the order in which they act, which the guides rely on
  std::vector<Thing> Rewards;
  int Experience = 0, BondExperience = 0;

  void Check(const Catalogue& catalogue) const {
    Encounter::Check(catalogue);
    for (int cardId : Cards) catalogue.Get<CardRow>(cardId);
  }
  FIELDS_ON(Encounter, Id, Name, Cards, Rewards, Experience, BondExperience)
};
const Table<TutorialBattleRow> tutorialBattleTable("tutorial/battles");

struct TutorialProgress {
  int Step = 1;
  FIELDS(Step)
};

// The account decides this, not the step, which stays at the last one when the tutorial is
// finished.
bool IsInTutorial(Call& call) { return !call.Mine<Account>().HasFinishedTutorial; }

// In step 4 this is the tutorial's root followed by "/4"; whoever has finished is sent home.
std::string TutorialCodeOf(Call& call) {
  namespace Root = Define::TransitionCode::Root;
  if (!IsInTutorial(call)) return Root::Home;
  return std::string(Root::Tutorial) + "/" + std::to_string(call.Mine<TutorialProgress>().Step);
}

const OnLogin tutorialStart([](Call& call, MobileLoginResponse& login) {
  if (IsInTutorial(call)) login.mobile.Edit().startTransitionCode = TutorialCodeOf(call);
});

// They share out their speeds so that they act in the row's order.
Party TutorialParty(const Catalogue& catalogue, const TutorialBattleRow& row) {
  // Speeds of 90, 120 and 100 in the row's order become 120, 100 and 90: the party keeps its own
  // set of values, only dealt out anew.
  std::vector<OwnedCard> cards;
  for (int cardId : row.Cards) cards.push_back(NewCard(catalogue, cardId));
  Party party = PartyOf(catalogue, cards);
  // Sorted apart from the party, whose order must stay that of the row.
  Party bySpeed = party;
  std::ranges::sort(bySpeed, std::greater(), &Combatant::Agi);
  for (size_t i = 0; i < party.size(); i++) party[i].Agi = bySpeed[i].Agi;
  return party;
}

// The plan carries TutorialRulesName, the name under which tutorialRules is registered, so that
// its outcome is settled by SettleTutorialBattle.
void OpenTutorialBattle(Call& call, const TutorialBattleRow& row) {
  // The result asks for the stages of its chapter, so it names one that exists.
  OpenBattle(call, {.Rules = TutorialRulesName,
                    .Stage = {.QuestKind = QuestKind::Main,
                              .QuestId = "1_1",
                              .ChapterId = "1",
                              .StageId = "tutorial_" + std::to_string(row.Id),
                              .StageName = row.Name,
                              .ChapterName = call.Catalogue.Text("tutorial.chapter")},
                    .Place = row.Place,
                    .Allies = TutorialParty(call.Catalogue, row),
                    .Waves = row.Waves(call.Catalogue, call.Calendar.Week),
                    .IsFirstVisit = true,
                    .AlliesEndure = true});
}

// The victory itself leads to the next step: the client sends no "Next" after a battle.
BattleResultResponse SettleTutorialBattle(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  BattleResultResponse result;
  // Without a victory nothing is granted and the step stays, so the same battle can be opened
  // again.
  if (!outcome.IsWon()) return result;
  // The postfix form gives the row of the battle just won and moves the player on: in step 4 it
  // reads row 4 and stores 5. Experience and rewards below must come from this row, not from the
  // new step.
  const auto& row = call.Catalogue.Get<TutorialBattleRow>(call.Edit<TutorialProgress>().Step++);
  result.QuestBattleResult.Edit().VictoryRewardList = Grant(call, row.Rewards);
  result.UserLvUp = AddExperience(call, row.Experience);
  for (const Combatant& ally : plan.Allies) {
    CharacterKind character = call.Catalogue.Get<CardRow>(ally.CardId).Character;
    result.KizunaLvUpList.push_back(AddBondExperience(call, character, row.BondExperience));
  }
  return result;
}
const BattleRules tutorialRules(TutorialRulesName, SettleTutorialBattle);

// Reads the progress as it is now, so a caller that changes the step has to do so first.
Rec<TutorialResultResponse> TutorialResultOf(Call& call) {
  return Rec<TutorialResultResponse>::New({.IsSuccess = true, .NextTransitionCode = TutorialCodeOf(call)});
}

// For a battle the answer has no episode.
TutorialEpisodeResponse BeginTutorialStep(Call& call) {
  int step = call.Mine<TutorialProgress>().Step;
  // Asking again for the current step is allowed; an earlier or later one, or a parameter that is
  // no such number, is refused.
  Require(IsInTutorial(call) && engine::ParseInt(call.Parameter) == step, "it is not the player's step");
  TutorialEpisodeResponse answer{.Result = TutorialResultOf(call)};
  // A step with a row in the battle table is a battle; any other is looked up among the stories.
  if (const auto* battle = call.Catalogue.Find<TutorialBattleRow>(step)) {
    OpenTutorialBattle(call, *battle);
  } else {
    answer.Episode.Edit().EpisodeAssetName = call.Catalogue.Get<TutorialStoryRow>(step).Script;
  }
  return answer;
}

TutorialNextResponse EndTutorialStep(Call& call) {
  // After the tutorial this is no error: a repeated request changes nothing and is sent home
  // again.
  if (IsInTutorial(call)) {
    int step = call.Mine<TutorialProgress>().Step;
    // Keeps a battle from being skipped, as this request would otherwise move the player past it.
    Require(!call.Catalogue.Find<TutorialBattleRow>(step), "the step's battle is not won");
    RetireOpenBattle(call, BattleKind::Quest);
    // There is no step after this one, so the number is not raised and the account is marked
    // instead.
    if (step == LastTutorialStep) {
      FinishTutorial(call);
    } else {
      call.Edit<TutorialProgress>().Step++;
    }
  }
  return {TutorialResultOf(call)};
}

// {"TutorialStep": 4}, for a newcomer.
void SetTutorialStep(Call& call, const int& step) {
  Require(IsInTutorial(call) && step >= 1 && step <= LastTutorialStep, "the player cannot be in that step");
  // A battle is settled by the step the player is in at its end. One left open in step 4 would,
  // after a jump to 6, pay out the rewards of row 6.
  RetireOpenBattle(call, BattleKind::Quest);
  call.Edit<TutorialProgress>().Step = step;
}
const ControlOrder tutorialStepOrder("TutorialStep", SetTutorialStep);

// Step carries its number in the path, which BeginTutorialStep compares with the progress; Next
// has none and acts on the stored step.
const ActionTable tutorialActions{
    {Define::Api::TutorialAction::Step, BeginTutorialStep, {.HasParameter = true}},
    {Define::Api::TutorialAction::Next, EndTutorialStep},
};

}  // namespace

}  // namespace server
