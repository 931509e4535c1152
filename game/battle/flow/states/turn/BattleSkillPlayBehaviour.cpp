/*
 * Plays the command skill by letting timeline events draw on the effects recorded in the log. A
 * plain hit event shows all effects at once. Once a controlled series has begun, the effects are
 * queued by unit instead, hit triggers take them out one at a time, and the end of the series
 * shows whatever is left. Before the timeline starts, the state waits for revived targets to
 * finish falling; afterwards it closes a series that is still open and moves on.
 */
#include "game/battle/flow/states/turn/BattleSkillPlayBehaviour.h"

#include "game/audio/SoundManager.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/camera/CameraEffectPlayer.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/unit/BattleDeltaGauge.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(BattleSkillPlayBehaviour);

void BattleSkillPlayBehaviour::OnStateBegin() {
  StepKind = TurnStepKind::CommandSkill;
  // The queue and flags belong to one skill. A leftover _hasEndedHits would make the next series
  // end without showing its remaining logs or giving its targets back their damage motion.
  _continuesQueue = {};
  _isContinues = _hasEndedHits = false;
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleSkillPlayBehaviour::Execute() {
  if (!TurnStepLog.Has()) co_return NextState();
  _effectLogs = Query()->GetEffectLogs(StepKind, CurrentPawn, /*isCounter=*/false);
  _targets.clear();
  for (int id : Query()->GetAttackTargetUnits(StepKind, CurrentPawn)) {
    // Ids without a pawn are dropped here, so the hit methods can use the targets without checking
    // them.
    if (BattlePawn target = Query()->GetPawnData(id)) _targets.push_back(target);
  }
  co_await WaitUntil([this] { return !IsWaitTarget(); });
  engine::Stream<bool> finished = Expect(TimelineController()->OnFinishedAsObserverable());
  // The handlers must be in place before ExecuteSkill starts the timeline that raises their
  // events.
  FollowTimeline();
  SlowDownForBoss(BattleTimelinePlayer()->ExecuteSkill(CurrentPawn));
  co_await finished;
  // If the timeline has already ended the series, _hasEndedHits turns this call into a no-op.
  if (_isContinues) EndHits();  // a target that stayed deaf to its HP could never fall
  NextState();
}

void BattleSkillPlayBehaviour::FollowTimeline() {
  using enum Define::Timeline::EventState;
  OnTimelineEvent(Hit, [this] { OnHit(); });
  OnTimelineEvent(BeginControlHit, [this] { BeginHits(); });
  OnTimelineEvent(HitTrigger, [this] { ShowNextHit(); });
  // This trigger plays the motion but takes no log from the queue, so a skill can have more
  // visible blows than numbers.
  OnTimelineEvent(HitTriggerWithoutHud, [this] { PlayContinuesHitDirection(); });
  OnTimelineEvent(EndControlHit, [this] { EndHits(); });
  OnTimelineEvent(AfterHit, [this] { AnnounceCounters(); });
}

// A target counts as revived if she had 0 HP in the previous turn's log and is alive in this one.
// Only units on the actor's side are considered. She is waited for while her HUD queue still has
// entries, and then, if her HP is 0, until the gauge has drained and IsDead is set. Starting
// sooner would revive her in the middle of her fall.
bool BattleSkillPlayBehaviour::IsWaitTarget() const {
  return std::ranges::any_of(Query()->GetTargetUnits(StepKind), [this](int id) {
    BattlePawn pawn = Query()->GetPawnData(id);
    BattleRecords::Unit before = RecordSearch::WithId(Query()->BeforeTurnLog->Units, id);
    bool isRevived = before.Has() && before->CurrentHp == 0 && Query()->IsAliveInCurrentTurn(pawn);
    if (!isRevived || pawn->PlayerKind != CurrentPawn->PlayerKind) return false;
    if (BattleHudController()->GetHudQueueCount(id) > 0) return true;
    // One who got up earlier in this turn has no fall to finish.
    if (Query()->GetUnitParameter(id)->Hp.Value() > 0) return false;
    return pawn->UnitHudComponent->HpGauge()->Current() > 0 || !pawn->IsDead.Value();
  });
}

// The first boss among the targets decides, and the loop ends there whether or not she breaks. A
// skill of 2 seconds gives a slow motion of 2 seconds, lengthened by FadeoutDuration if the wave
// or the battle ends with it.
void BattleSkillPlayBehaviour::SlowDownForBoss(float skillSeconds) {
  if (!CurrentPawn->IsAlly()) return;
  for (int id : Query()->GetTargetUnits(StepKind)) {
    BattlePawn target = Query()->GetPawnData(id);
    if (!Query()->GetIsBossUnit(target)) continue;
    bool endsWave = Query()->ExistOnlyNextWaveLog() || Query()->IsVictory();
    if (Query()->HasCurrentTurnAttackBreak(target, StepKind)) {
      PlaySlowMotion(skillSeconds + (endsWave ? Define::Puppet::FadeoutDuration : 0), /*isGameSpeed=*/true);
    }
    return;
  }
}

void BattleSkillPlayBehaviour::OnHit() {
  using enum CorvaneServer::BattleEffectLogTextKind;
  // During a series the logs belong to the queues; playing them here as well would show every
  // number twice.
  if (_isContinues) return;
  ExecuteEffectLogs(_effectLogs);
  ShowCommandCounters();
  auto effects = TimelineController()->CameraEffectPlayer();
  if (effects && HasText(_effectLogs, Critical) && !HasText(_effectLogs, Miss)) effects->PlayCriticalLine();
}

void BattleSkillPlayBehaviour::BeginHits() {
  // A repeated begin event must not queue the same logs a second time.
  if (std::exchange(_isContinues, true)) return;
  // The flag also marks who takes part in the series: PlayContinuesHitDirection passes over
  // targets without it, and EndHits clears it.
  for (auto& target : _targets) target->Puppet->IsIgnoreDamageMotion = true;
  // Logs may concern units outside _targets. ShowNextHit never reaches those, so they wait for
  // EndHits.
  for (auto& log : _effectLogs) _continuesQueue[log->TargetUnit->Id].push_back(log);
}

// If one target has three logs and another has one, the first trigger shows one of each and the
// second shows only the first target's next log. EndHits then shows her third. The motion still
// plays for both at every trigger, even when a queue has run dry.
void BattleSkillPlayBehaviour::ShowNextHit() {
  for (auto& target : _targets) {
    BattleRecords::EffectLog log = DequeueLog(target->UnitId);
    if (!log.Has()) continue;
    BattleHudController()->PlayEffectHud(log);
    ShowStatusEffects(log->TargetUnit);
  }
  PlayContinuesHitDirection();
}

void BattleSkillPlayBehaviour::PlayContinuesHitDirection() {
  for (auto& target : _targets) {
    if (!target->Puppet->IsIgnoreDamageMotion) continue;
    if (Query()->GetUnitParameter(target->UnitId)->Has(CorvaneServer::BattleLogStatusEffectKind::Barrier)) {
      Common::Sound().PlaySe(Define::Se::Battle::BarrierDamage);
    } else {
      BattleController()->PlayDamage(target, {.HasVoice = true});
    }
  }
}

void BattleSkillPlayBehaviour::EndHits() {
  if (std::exchange(_hasEndedHits, true)) return;
  for (auto& target : _targets) {
    // Cleared before the remaining logs are shown, so that the target responds again when they
    // change her HP.
    if (!std::exchange(target->Puppet->IsIgnoreDamageMotion, false)) continue;
    // HP here reflects the hits shown so far. A target already marked dead is not felled a second
    // time.
    PlayLastHit(target, Query()->GetUnitParameter(target->UnitId)->Hp.Value() < 1 && !target->IsDead.Value());
  }
  // Each pass shows one log per unit, which keeps the order within a unit and alternates between
  // units. DequeueLog empties the queues but leaves the map entries in place, so the inner loop
  // can go on iterating.
  while (IsContinuesQueue()) {
    for (auto& [unitId, queue] : _continuesQueue) {
      if (!queue.empty()) BattleHudController()->PlayEffectHud(DequeueLog(unitId));
    }
  }
  for (auto& log : _effectLogs) UpdateRecastTurn(log->TargetUnit);
  ShowCommandCounters();
}

// The barrier is looked up in the turn's logged state, not in the live parameters that the earlier
// hits use. A felling blow skips the check and plays as damage.
void BattleSkillPlayBehaviour::PlayLastHit(const BattlePawn& target, bool isBreak) {
  auto effects = Query()->GetCurrentTurnUnit(target->UnitId)->StatusEffects;
  if (!isBreak && HasStatusEffect(effects, CorvaneServer::BattleLogStatusEffectKind::Barrier)) {
    BattleController()->PlayBarrierDamageSe(target);
  } else {
    BattleController()->PlayDamage(target, {.HasVoice = true, .IsFelling = isBreak});
  }
}

// Gives an empty log for an unknown unit or an exhausted queue, which ShowNextHit relies on to
// skip that target.
BattleRecords::EffectLog BattleSkillPlayBehaviour::DequeueLog(int unitId) {
  auto* queue = _continuesQueue.Find(unitId);
  if (!queue || queue->empty()) return {};
  BattleRecords::EffectLog log = queue->front();
  queue->pop_front();
  return log;
}

bool BattleSkillPlayBehaviour::IsContinuesQueue() const {
  for (auto& [unitId, queue] : _continuesQueue) {
    if (!queue.empty()) return true;
  }
  return false;
}

void BattleSkillPlayBehaviour::ShowCommandCounters() {
  // These counters belong to the command step itself; those of the following step are merely
  // announced by AnnounceCounters.
  BattleHudController()->PlayEffectHud(EffectLogsOf(Query()->GetCounterLogs(StepKind)));
}

void BattleSkillPlayBehaviour::AnnounceCounters() {
  for (auto& counter : Query()->GetCounterLogs(TurnStepKind::AfterCommandSkill)) {
    auto skill = RecordSearch::WithId(Query()->GetUnitSkillMaster(counter->UnitId), counter->CounterSkillId);
    // A buff counter shows its own sign even if its skill is known. Otherwise the name appears,
    // provided that the unit's skill list contains the counter skill.
    if (counter->IsBuffCounter) {
      BattleHudController()->PlayCounterHud(counter->UnitId);
    } else if (skill.Has()) {
      BattleHudController()->PlayEffectHud(counter->UnitId, skill->Name, skill->IconAssetName);
    }
  }
}
