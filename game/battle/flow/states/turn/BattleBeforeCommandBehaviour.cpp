/*
 * Prepares the command skill before it is played: clears the actor's action gauge, unlocks the
 * footer buttons, and looks ahead in the log for the skill that is coming. Its id and kind are
 * stored on the current pawn and its name is shown. A random draw, together with the logged
 * outcome, decides whether a camera close-up runs. The close-up plays alongside this step's own
 * effects, and the state waits for its end before moving on.
 */
#include "game/battle/flow/states/turn/BattleBeforeCommandBehaviour.h"

#include "engine/math/Random.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/camera/SpecialPickupTimelineController.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"

REGISTER(BattleBeforeCommandBehaviour);

void BattleBeforeCommandBehaviour::OnStateBegin() {
  StepKind = TurnStepKind::BeforeCommandSkill;
  BattleStateTurnBehaviourBase::OnStateBegin();
}

engine::Routine BattleBeforeCommandBehaviour::Execute() {
  // The displayed gauge and the stored value are emptied together so that they agree. The turn
  // that begins a wave leaves both as they are.
  if (!Query()->IsWaveBeginTurn()) {
    CurrentPawn->UnitHudComponent->ImmediateEmptyApGauge();
    Query()->GetUnitParameter(CurrentPawn->UnitId)->ActionGauge.Set(0);
  }
  AnnounceGameSpeed();
  Footer()->SetAvailableButtons(true);

  std::optional<engine::Stream<bool>> pickUp;
  // This reads the step after the present one, since the skill has to be announced before it is
  // played.
  BattleRecords::StepLog command = Query()->GetTurnStepLog(TurnStepKind::CommandSkill);
  if (!command->SkillLogs.empty()) {
    CurrentPawn->SkillId = command->SkillLogs.front()->SkillId;
    if (BattleRecords::SkillMaster skill = Query()->GetSkillMasterData(CurrentPawn->SkillId); skill.Has()) {
      CurrentPawn->SkillKind = skill->SkillKind;
      BattleHudController()->PlayEffectHud(CurrentPawn->UnitId, skill->Name, skill->IconAssetName);
      if (IsAvailablePickupCamera()) pickUp = PlaySpecialPick(CurrentPawn->Puppet, skill);
    }
  }
  ExecuteEffectLogs(StepKind, CurrentPawn, /*isCounter=*/false);
  // Awaited here and not where it starts, so that the effects of this step run during the
  // close-up.
  if (pickUp) co_await *pickUp;
  NextState();
}

// One draw serves both cases. A skill without damage needs a draw below its rate and a debuff that
// matters; a damaging one needs a draw below its own rate, at least one critical and no miss, so a
// single miss among several criticals rules the close-up out. The draw is tested first, which
// spares the search through the logs when it fails.
bool BattleBeforeCommandBehaviour::IsAvailablePickupCamera() const {
  using enum CorvaneServer::BattleEffectLogTextKind;
  namespace Const = Define::Battle::Const;
  BattleRecords::EffectLogs logs = Query()->GetEffectLogs(TurnStepKind::CommandSkill, CurrentPawn, false);
  float lot = engine::Random::Float(0, 1);
  if (!HasText(logs, Damage)) return lot < Const::PickupCameraRateUnDamage && PutsOnDebuff(logs);
  return lot < Const::PickupCameraRateOnDamage && HasText(logs, Critical) && !HasText(logs, Miss);
}

// On the other side: one that is new, or lasts longer than before.
bool BattleBeforeCommandBehaviour::PutsOnDebuff(const BattleRecords::EffectLogs& logs) const {
  for (auto& pawn : CurrentPawn->IsAlly() ? Query()->GetRivalPawns() : Query()->GetAllyPawns()) {
    auto own = RecordSearch::All(logs, [&](auto& log) { return log->TargetUnit->Id == pawn->UnitId; });
    if (own.empty()) continue;
    // The last log of a unit carries her state once the skill is over. The check above guarantees
    // that there is one.
    const BattleRecords::StatusEffects& after = own.back()->TargetUnit->StatusEffects;
    for (auto& effect : after) {
      auto kind = effect->LogStatusEffectKind;
      if (Converter::Battle::ConvertToImpactKind(kind) != Define::Battle::ImpactKind::Debuff) continue;
      auto isOfKind = [kind](auto& other) { return other->LogStatusEffectKind == kind; };
      // The unit parameters stand for the state before the skill, so this comparison has to be
      // made before the command's own logs are applied to them.
      auto before = RecordSearch::All(Query()->GetUnitParameter(pawn->UnitId)->StatusEffects, isOfKind);
      // With nothing of the kind before, all_of holds for the empty list and a new debuff counts.
      // With old durations 2 and 3 and a new one of 3, the effect is not longer, since 3 < 3
      // fails; it then counts only if the unit ends up with more than two of that kind.
      bool isLonger = std::ranges::all_of(before, [&](auto& old) { return old->Duration < effect->Duration; });
      if (isLonger || std::ssize(before) < std::ranges::count_if(after, isOfKind)) return true;
    }
  }
  return false;
}

engine::Stream<bool> BattleBeforeCommandBehaviour::PlaySpecialPick(const engine::Ref<BattlePuppet>& puppet,
                                                                   const BattleRecords::SkillMaster& skill) {
  auto direction = BattleTimelinePlayer()->SpecialPickupTimelineController();
  // Obtained before Play, so that the caller can await the end later without missing it.
  engine::Stream<bool> finished = Expect(direction->OnFinishedAsObserverable());
  direction
      ->SetTimeline(puppet, BattleUtility::CameraMode(), static_cast<CorvaneServer::OrvoElementKind>(skill->Element),
                    /*isAvailableCameraMode=*/true)
      .Play();
  if (puppet->PuppetKind() == Define::Puppet::PuppetKind::BurstPuppet && !puppet->IsZombie()) {
    Common::Sound().PlayVoice(puppet->CharacterVoiceLocation(Define::Voice::Prefix::BattleCameraPickup));
  }
  return finished;
}
