/*
 * Plays the effects logged for the step after a command skill, then works through the counters in
 * log order. A counter that damages another unit gets its own timeline, with its effects shown on
 * the hit event; any other counter has its effects shown directly, followed by a wait for units to
 * settle. Each counter is finished before the next begins, and the state moves on after the last.
 */
#include "game/battle/flow/states/turn/BattleAfterCommandBehaviour.h"

#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/battle/hud/numbers/BattleHudController.h"

REGISTER(BattleAfterCommandBehaviour);

namespace {

// Seconds for a fall, the return and a breath.
constexpr float ReviveTime = Define::Puppet::FadeoutDuration + Define::Puppet::FadeinDuration + 0.5f;

// Damage that a counter does to its own unit does not qualify, so such a counter is played without
// a timeline.
bool IsDamaging(const BattleRecords::SkillLog& counter) {
  return std::ranges::any_of(EffectLogsOf(counter), [&](auto& log) {
    return log->TargetUnit->Id != counter->UnitId && HasText(log, CorvaneServer::BattleEffectLogTextKind::Damage);
  });
}

}  // namespace

void BattleAfterCommandBehaviour::OnStateBegin() {
  StepKind = TurnStepKind::AfterCommandSkill;
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleAfterCommandBehaviour::Execute() {
  ExecuteEffectLogs(StepKind, CurrentPawn, /*isCounter=*/false);
  // Without skills in this step there is nothing to wait for, so neither the HUD nor the break
  // process holds up the next state.
  if (TurnStepLog->SkillLogs.empty()) co_return NextState();
  co_await WaitForHudProcess();
  co_await WaitForBreakProcess();
  for (auto& counter : Query()->GetCounterLogs(StepKind)) {
    BattlePawn counterPawn = Query()->GetPawnData(counter->UnitId);
    if (!counterPawn) continue;
    if (IsDamaging(counter)) {
      co_await PlayDamagingCounter(counter, counterPawn);
      co_await engine::NextFrame();
      continue;
    }
    ExecuteEffectLogs(EffectLogsOf(counter));
    BattlePawns concerned = Query()->GetTargetPawn(EffectLogsOf(counter));
    // The countering unit may not be among the targets of her own effects, yet she too may have to
    // get up. Being listed twice does no harm, as both entries settle together.
    concerned.push_back(counterPawn);
    co_await WaitForRevive(concerned);
  }
  NextState();
}

engine::Routine BattleAfterCommandBehaviour::PlayDamagingCounter(BattleRecords::SkillLog counter,
                                                                 BattlePawn counterPawn) {
  counterPawn->TargetUnitId = CurrentPawn->UnitId;
  // Whether she has fallen is known only when the numbers of the blow have been played.
  auto parameter = Query()->GetUnitParameter(counterPawn->UnitId);
  // An empty HUD queue alone is not enough. With HP at 0 and IsDead still false the wait goes on
  // until the fall is complete; with HP at 50 and no break it ends as soon as the queue is empty.
  co_await WaitUntil([=, this] {
    bool isFalling = parameter->Hp.Value() < 1 || counterPawn->IsBreak.Value();
    return BattleHudController()->GetHudQueueCount(counterPawn->UnitId) < 1 &&
           (!isFalling || counterPawn->IsDead.Value());
  });
  BattleRecords::EffectLogs logs = EffectLogsOf(counter);
  if (counterPawn->IsDead.Value()) {
    // She gets up before she strikes.
    auto revival = RecordSearch::All(counter->EffectLogGroups.front()->EffectLogs,
                                     [&](auto& log) { return log->TargetUnit->Id == counterPawn->UnitId; });
    // The revival is shown here, ahead of the strike, so its logs are taken out of those that the
    // hit event plays; otherwise they would appear twice.
    std::erase_if(logs, [&](auto& log) { return std::ranges::count(revival, log) > 0; });
    BattleHudController()->PlayEffectHud(revival);
    co_await Delay(ReviveTime);
  }

  // The end and the hit are both subscribed to before the timeline is started, so that neither can
  // slip by.
  engine::Stream<bool> finished = Expect(TimelineController()->OnFinishedAsObserverable());
  engine::Subscription hits =
      OnTimelineEvent(Define::Timeline::EventState::Hit, [this, logs] { ExecuteEffectLogs(logs); });
  float seconds = BattleTimelinePlayer()->ExecuteCounterSkill(counterPawn, CurrentPawn, counter->SkillId);
  if (counterPawn->IsAlly() && Query()->GetIsBossUnit(CurrentPawn) &&
      Query()->HasCurrentTurnAttackBreak(CurrentPawn, StepKind)) {
    PlaySlowMotion(seconds + Define::Puppet::FadeoutDuration, /*isGameSpeed=*/false);
  }
  co_await finished;
  // Without this, the hit of a later counter would play these logs again.
  hits.Dispose();
}

// One more round for as long as the last has settled somebody.
engine::Routine BattleAfterCommandBehaviour::WaitForRevive(BattlePawns pawns) {
  // A unit is settled if she is not alive in this turn's log, or is neither broken nor dead on
  // screen. With three pawns of which two are settled, the first pass removes two and waits
  // ReviveTime; if the third has got up by then, the second pass removes her and waits again, and
  // the third pass removes none and ends the loop.
  auto isSettled = [this](const BattlePawn& pawn) {
    return !Query()->IsAliveInCurrentTurn(pawn) || (!pawn->IsBreak.Value() && !pawn->IsDead.Value());
  };
  while (std::erase_if(pawns, isSettled) > 0) co_await Delay(ReviveTime);
}
