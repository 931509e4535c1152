/*
 * Gives the states that play a step of a turn their log and acting pawn, and turns logged effects
 * into HUD numbers, status marks and recast turns. On entry the step's data is read from the query
 * before the routine starts. The routine then hands its logs to ExecuteEffectLogs and holds on
 * with one of the WaitFor routines until numbers or falls are over. The query is the shared store:
 * it is brought up to date first, and the direction and the HUD follow it.
 */
#include "game/battle/flow/states/BattleStateTurnBehaviourBase.h"

#include "game/battle/direction/SkillDirectionStore.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/select/BattleSkillSelectController.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"

void BattleStateTurnBehaviourBase::OnStateBegin() {
  // Both are read before the base is called, because the base starts Execute, which works with
  // them.
  TurnStepLog = Query()->GetTurnStepLog(StepKind);
  CurrentPawn = Query()->GetCurrentAction();
  BattleStateBase::OnStateBegin();
}

void BattleStateTurnBehaviourBase::TakeNextTurn() {
  // An empty queue is filled from the log before a turn is taken, so there is something to take as
  // long as the log has turns.
  if (Query()->GetTurnLogQueueCount() < 1) Query()->CreateTurnQueue();
  Query()->CreateCurrentTurn();
  AnnounceGameSpeed();
}

void BattleStateTurnBehaviourBase::ExecuteEffectLogs(TurnStepKind stepKind, const BattlePawn& triggerPawn,
                                                     bool isCounter) {
  ExecuteEffectLogs(Query()->GetEffectLogs(stepKind, triggerPawn, isCounter));
  // Runs also when the step has no effect logs, since the early return in the other overload ends
  // only that one.
  ReactionStatusEffects(stepKind);
}

void BattleStateTurnBehaviourBase::ExecuteEffectLogs(const BattleRecords::EffectLogs& effectLogs) {
  if (effectLogs.empty()) return;
  BattleHudController()->PlayEffectHud(effectLogs);
  // A unit that appears in several logs is renewed for each of them in order, so its last log
  // stands.
  for (auto& log : effectLogs) {
    ShowStatusEffects(log->TargetUnit);
    UpdateRecastTurn(log->TargetUnit);
  }
}

void BattleStateTurnBehaviourBase::ShowStatusEffects(const BattleRecords::Unit& unit) {
  BattlePawn pawn = Query()->GetPawnData(unit->Id);
  // The pawn's effects are stored before they are played, as the playing is given nothing but the
  // pawn.
  Query()->UpdateStatusEffect(pawn, unit->StatusEffects);
  BattleController()->PlayRenewEffect(pawn, /*initial=*/false);
}

void BattleStateTurnBehaviourBase::ShowUnit(const BattleRecords::Unit& unit) {
  // HP first: the effects of somebody who has just got up would not be started.
  Query()->UpdatePawnDataByUnitData(unit);
  ShowStatusEffects(unit);
}

void BattleStateTurnBehaviourBase::UpdateRecastTurn(const BattleRecords::Unit& unit) {
  BattlePawn pawn = Query()->GetPawnData(unit->Id);
  // Rivals have no skills to choose from, and a pawn that is not found is passed over as well.
  if (pawn && pawn->IsAlly()) BattleSkillSelectController()->UpdateRecastTurn(pawn, unit->SkillStates);
}

void BattleStateTurnBehaviourBase::ReactionStatusEffects(TurnStepKind stepKind) {
  using enum TurnStepKind;
  if (stepKind != TurnBegin1 && stepKind != TurnBegin2 && stepKind != TurnBegin3) return;
  for (auto& pawn : Query()->GetAllyPawns()) {
    auto parameter = Query()->GetUnitParameter(pawn->UnitId);
    // All seals are lifted first and those still in force are set again. If Oblivion has ended but
    // Silence has not, the ally is freed and then only silenced.
    auto& selection = BattleSkillSelectController()->ApplyNormal(pawn);  // one seal may end before the other
    if (parameter->Has(CorvaneServer::BattleLogStatusEffectKind::Oblivion)) selection.ApplyOblivion(pawn);
    if (parameter->Has(CorvaneServer::BattleLogStatusEffectKind::Silence)) selection.ApplySilence(pawn);
  }
}

engine::Rec<SkillDirectionMaster> BattleStateTurnBehaviourBase::DirectionOf(
    const BattleRecords::SkillLog& skillLog) const {
  std::string id = Query()->GetSkillMasterData(skillLog->SkillId)->SkillDirectionId;
  // A skill without a direction gives an empty record, which the caller has to test for.
  if (id.empty()) return {};
  return Common::Master().SkillDirection->GetSkillDirection(id);
}

engine::Subscription BattleStateTurnBehaviourBase::OnTimelineEvent(Define::Timeline::EventState event,
                                                                   engine::Action action) {
  auto isEvent = [event](Define::Timeline::EventState state) { return state == event; };
  engine::Subscription subscription =
      TimelineController()->SkillTimelineEventTrigger().Where(isEvent).Subscribe(*this, [action] { action(); });
  // Kept in Disposer as well as returned: the caller may end it sooner, and otherwise it ends with
  // the state.
  Disposer.Add(subscription);
  return subscription;
}

void BattleStateTurnBehaviourBase::PlaySlowMotion(float seconds, bool isGameSpeed) {
  // Not through the menu's pause, which the skill may have begun under.
  if (TimeScale()->TimeScale() > 0) TimeScale()->Reset();
  TimeScale()->Play({.Duration = seconds, .IsGameSpeed = isGameSpeed});
}

engine::Routine BattleStateTurnBehaviourBase::WaitForBreakProcess() {
  return WaitUntil([this] {
    return std::ranges::none_of(Query()->GetAllPawns(), [this](auto& pawn) {
      // Without HP one still flinches before the fall begins.
      bool isFalling = pawn->IsBreak.Value() || Query()->GetUnitParameter(pawn->UnitId)->Hp.Value() < 1;
      return isFalling && !pawn->IsDead.Value();
    });
  });
}

engine::Routine BattleStateTurnBehaviourBase::WaitForHudProcess() {
  // CurrentPawn must not be empty here, because its unit id is read at each test.
  co_await engine::Until([this] { return BattleHudController()->GetHudQueueCount(CurrentPawn->UnitId) < 1; });
}

engine::Routine BattleStateTurnBehaviourBase::WaitForAllHudProcess() {
  co_await engine::Until([this] { return BattleHudController()->GetHudQueueCount() < 1; });
}
