/*
 * Runs a stored battle from its opening to its settlement. Open checks a plan, stores it with
 * fresh dice and plays the opening; later calls build a Battle over that stored record and let
 * Combat change its state in place. After each step Conclude looks at the standing, settles a
 * decided battle and mostly closes it. Settle keeps its result in the record, so the rules of a
 * battle pay out once however often the result is asked for.
 */
#include "server/battle/Battle.h"

#include <algorithm>

#include "game/net/records/TeamRaid.h"
#include "server/battle/BattleMasters.h"
#include "server/battle/ClearTimes.h"
#include "server/battle/Encounter.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"

namespace server {

namespace {

// One record for each player and kind, so a quest and an arena battle can be open side by side,
// while a new quest overwrites the last one.
std::string BattleKey(Call& call, BattleKind kind) { return call.UserId() + ":" + engine::NameOf(kind); }

void CheckPlan(const Catalogue& catalogue, const BattlePlan& plan) {
  BattleRules::Named(plan.Rules);
  catalogue.Get<PlaceRow>(plan.Place);
  auto fits = [](const Party& party) { return !party.empty() && party.size() <= Define::Battle::Const::MaxTargets; };
  Require(fits(plan.Allies) && !plan.Waves.empty() && std::ranges::all_of(plan.Waves, fits),
          "each side has one to four units");
  Require(plan.Kind == BattleKind::Quest || !plan.CanRetry, "the arena has no retry");
}

// Without a row that it needs it could be neither played nor ended, and no other could begin.
bool HasItsRows(const Catalogue& catalogue, const BattlePlan& plan) {
  // An EnemyType of 0 marks a combatant without an enemy row, so only the skills are looked up.
  auto isKnown = [&](const Combatant& one) {
    auto hasRow = [&](const CombatantSkill& skill) { return catalogue.Find<SkillRow>(skill.RowId) != nullptr; };
    return (one.EnemyType == 0 || catalogue.Find<EnemyRow>(one.EnemyType)) && std::ranges::all_of(one.Skills, hasRow);
  };
  auto areKnown = [&](const Party& party) { return std::ranges::all_of(party, isKnown); };
  const BattleRules& rules = BattleRules::Named(plan.Rules);
  return catalogue.Find<PlaceRow>(plan.Place) && areKnown(plan.Allies) && std::ranges::all_of(plan.Waves, areKnown) &&
         (!rules.Knows || rules.Knows(catalogue, plan));
}

bool CanGoOn(const Catalogue& catalogue, const StoredBattle& battle) {
  return battle.IsOpen && HasItsRows(catalogue, battle.Plan);
}

}  // namespace

void Battle::Open(Call& call, BattlePlan plan) {
  CheckPlan(call.Catalogue, plan);
  StoredBattle& stored = call.Store.Edit<StoredBattle>(BattleKey(call, plan.Kind));
  // The whole record is replaced, which also drops the last battle's result and sets IsPastOpening
  // back to false.
  stored = {.Plan = std::move(plan), .FirstDice = call.Dice().Split(), .IsOpen = true};
  // Built from stored.Plan, because plan has been moved from by now.
  stored.State = CombatState(stored.Plan, stored.FirstDice);
  // The log of the opening is not kept: Tell plays it again from FirstDice.
  Combat(call.Catalogue, stored.Plan, stored.State).Begin();
}

bool Battle::IsOpen(Call& call, BattleKind kind) {
  return CanGoOn(call.Catalogue, call.Store.Get<StoredBattle>(BattleKey(call, kind)));
}

bool Battle::HasJustWon(Call& call, QuestKind kind, const std::string& stageId) {
  // Reads the closed record, which lasts until the next quest is opened.
  const StoredBattle& stored = call.Store.Get<StoredBattle>(BattleKey(call, BattleKind::Quest));
  return stored.State.Standing == BattleStateKind::Victory && !stored.IsOpen && stored.Plan.Stage.QuestKind == kind &&
         stored.Plan.Stage.StageId == stageId;
}

// _combat works on the plan and state inside _stored, so _stored has to be declared before it.
// Nothing is refused here; the operations check for themselves whether the battle is open.
Battle::Battle(Call& call, BattleKind kind)
    : _call(call),
      _stored(call.Store.Edit<StoredBattle>(BattleKey(call, kind))),
      _combat(call.Catalogue, _stored.Plan, _stored.State) {}

BattleGetBattleDataResponse Battle::Tell() {
  // Counters can decide a battle before the first choice. Telling it closes it then, and can still be repeated.
  bool wasClosedByTelling = _stored.Result.Has() && !_stored.IsPastOpening;
  if (!wasClosedByTelling) RequireOpen();
  BattleGetBattleDataResponse data = DescribeMasters(_call.Catalogue, _stored.Plan);
  // After the first choice there is no replay, only a picture of the present state.
  if (_stored.IsPastOpening) {
    data.Units = _stored.State.DescribeUnits();
    data.BattleLog = {_combat.Picture()};
    if (data.NymphEventMaster.Has()) {
      data.NymphEventMaster.Edit().GetEventPoint = EventPointsOf(_stored.Plan, _stored.State.FallenRivals());
    }
  } else {
    // The replay runs on a copy with the same dice, so the stored state does not go through the
    // opening twice. The units are described before Begin, as the log starts from their untouched
    // values.
    CombatState opening(_stored.Plan, _stored.FirstDice);
    data.Units = opening.DescribeUnits();
    data.BattleLog = Combat(_call.Catalogue, _stored.Plan, opening).Begin();
  }
  data.BattleStateKind = _stored.State.Standing;
  data.Result = Conclude();
  data.BestClearTime = BestClearTime();
  return data;
}

BattleExecuteSkillResponse Battle::Execute(const BattleExecuteSkillRequest& choice) {
  RequireOpen();
  TurnLogs log = _combat.Choose(choice);
  _stored.IsPastOpening = true;
  // Braced values are evaluated in order: Conclude comes after the choice has changed the
  // standing, and BestClearTime after whatever the settlement has stored.
  return {.BattleLog = std::move(log),
          .BattleStateKind = _stored.State.Standing,
          .Result = Conclude(),
          .BestClearTime = BestClearTime()};
}

// Changes nothing, so the question for the price can use it as well as the retry itself.
void Battle::RequireRetry() const {
  RequireOpen();
  Require(_stored.State.Standing == BattleStateKind::Lose && _stored.Plan.CanRetry, "the battle cannot be retried");
}

QuestBattleRetryResponse Battle::Retry() {
  RequireRetry();
  Spend(_call, Things::Jewels(_call.Catalogue.Number("battle.retry_price")));
  _stored.IsPastOpening = true;
  _combat.RestoreAllies();
  // The units are described after the allies are restored and before Run fights on, so they are
  // what the log starts from.
  return {.Units = _stored.State.DescribeUnits(),
          .BattleLog = _combat.Run(),
          .BattleStateKind = _stored.State.Standing,
          .Result = Conclude()};
}

Rec<BattleResultResponse> Battle::Retire() {
  RequireOpen();
  _stored.IsOpen = false;
  _stored.IsPastOpening = true;
  // A lost quest may be settled already; then this returns the stored result, and Withdrawn has no
  // effect.
  return Settle(BattleEnd::Withdrawn);
}

Rec<BattleResultResponse> Battle::Draw() {
  RequireOpen();
  Require(_combat.CanRequestDraw(), "no draw is offered yet");
  _stored.IsOpen = false;
  return Settle(BattleEnd::Drawn);
}

void Battle::RequireOpen() const { Require(CanGoOn(_call.Catalogue, _stored), "no battle is open"); }

int Battle::BestClearTime() const {
  const BattlePlan& plan = _stored.Plan;
  return plan.Kind == BattleKind::Quest ? BestClearTimeOf(_call, plan.Stage.QuestKind, plan.Stage.StageId) : 0;
}

// The result of an answer. The client retires from every lost quest, so that one stays open, settled or not.
Rec<BattleResultResponse> Battle::Conclude() {
  BattleStateKind standing = _stored.State.Standing;
  if (standing == BattleStateKind::InBattle) return {};
  bool isLostQuest = standing == BattleStateKind::Lose && _stored.Plan.Kind == BattleKind::Quest;
  // A blank result, and nothing is settled: the player may still retry. If she retires instead,
  // Retire settles the battle.
  if (isLostQuest && _stored.Plan.CanRetry) return Rec<BattleResultResponse>::New();
  Rec<BattleResultResponse> result = Settle(BattleEnd::Lost);
  // Who reads that a team mate was quicker is led straight out of the scene.
  if (!isLostQuest || result->TeamRaidBattleResult->IsAlreadyCleared) _stored.IsOpen = false;
  return result;
}

Rec<BattleResultResponse> Battle::Settle(BattleEnd ifUndecided) {
  // Tell can repeat and Retire can follow a settled loss, so the rules run only while there is no
  // result.
  if (!_stored.Result.Has()) {
    const BattleRules& rules = BattleRules::Named(_stored.Plan.Rules);
    _stored.Result = Rec<BattleResultResponse>::New(rules.Settle(_call, _stored.Plan, _combat.Outcome(ifUndecided)));
  }
  return _stored.Result;
}

}  // namespace server
