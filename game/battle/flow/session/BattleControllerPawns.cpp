/*
 * Turns changes in the values of a unit into what its puppet and HUD show. SetPawnOperation and
 * SetUnitParameterOperation subscribe once per pawn and wave; from then on HP drives the rest. A
 * blow to 0 HP leads from OnHpChanged through PlayDamage to IsBreak, whose change starts PlayFall;
 * the end of the fade sets IsDead, which hides the puppet and may drop a tear. A revival waits for
 * IsDead and clears both flags in GetUp. Query, puppet and HUD component must be in place before
 * the subscriptions are made.
 */
#include "engine/math/Numbers.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/puppet/TearDropComponent.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/bars/BattleFooterScreen.h"
#include "game/battle/hud/numbers/BattleHudController.h"
#include "game/battle/hud/panels/BattleEventPointScreen.h"
#include "game/battle/hud/unit/BattleDeltaGauge.h"
#include "game/battle/hud/unit/BattleUnitHudComponent.h"
#include "game/battle/hud/unit/PlayableHudController.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/gauge/SimpleGauge.h"

namespace {

constexpr float TearCountDelay = 0.5f;  // seconds from the landing until the footer counts it

bool IsSet(bool flag) { return flag; }

}  // namespace

// All subscriptions end with the puppet or the HUD, and so with the wave.
void BattleController::SetPawnOperation(const BattlePawn& pawn) {
  // Both flags are set before anything listens. IsBreak is followed by its changes alone, so a
  // unit that enters the wave at 0 HP does not play its fall, while IsDead is followed with its
  // present value, so that same unit is hidden at once.
  bool isDown = Query()->GetUnitParameter(pawn->UnitId)->Hp.Value() < 1;
  pawn->IsBreak.Set(isDown);
  pawn->IsDead.Set(isDown);
  pawn->IsBreak.Changes().Where(IsSet).Subscribe(*pawn->Puppet, [this, pawn] { PlayFall(pawn); });
  pawn->IsDead.Where(IsSet).Subscribe(*pawn->Puppet, [this, pawn] {
    Query()->IsAntiRevive(pawn) ? pawn->Puppet->HideWithAntiRevive() : pawn->Puppet->Hide();
    pawn->UnitHudComponent->SetAlive(false);
  });
  if (Query()->IsNymphEvent() && !pawn->IsAlly()) {
    // Changes only, or a rival that was down when the wave was bound would drop its tear again.
    pawn->IsDead.Changes().Where(IsSet).Subscribe(*pawn->Puppet, [this, pawn] { DropTear(pawn); });
  }
}

void BattleController::SetUnitParameterOperation(const BattlePawn& pawn) {
  auto parameter = Query()->GetUnitParameter(pawn->UnitId);
  engine::Ref<BattleUnitHudComponent> hud = pawn->UnitHudComponent;
  // The total is followed before the HP, so the gauge knows its full length when the first HP
  // value comes in.
  parameter->Mhp.Subscribe(*hud, [hud](int mhp) { hud->HpGauge()->SetTotal(mhp); });
  parameter->Hp.Subscribe(*pawn->Puppet, [this, pawn](int hp) { OnHpChanged(pawn, hp); });
  parameter->ActionGauge.Subscribe(*hud, [hud](int gauge) {
    hud->ActionGauge()->NextValue.Set(engine::Clamp(gauge, 0, Define::Battle::Const::MaxActionPoint));
  });
}

// Compares the clamped HP with OldHp, which takes the new value at once so that the next change is
// measured from here. With Mhp 1000 and OldHp 300, a value of -50 becomes 0 and plays a felling
// blow without a voice; a later 200 finds OldHp at 0 and starts the revival. An equal value only
// refreshes the gauge.
void BattleController::OnHpChanged(const BattlePawn& pawn, int hp) {
  auto parameter = Query()->GetUnitParameter(pawn->UnitId);
  hp = engine::Clamp(hp, 0, parameter->Mhp.Value());
  int oldHp = std::exchange(parameter->OldHp, hp);
  pawn->UnitHudComponent->HpGauge()->SetNext(hp);
  // A unit that is already falling does not flinch again. PlayDamage is also the way to IsBreak,
  // so a puppet with IsIgnoreDamageMotion does not begin its fall from here.
  if (hp < oldHp && !pawn->Puppet->IsIgnoreDamageMotion && !pawn->IsBreak.Value()) {
    PlayDamage(pawn, {.HasVoice = hp > 0, .IsFelling = hp == 0});
    PlayBarrierDamageSe(pawn);
  }
  if (oldHp < 1 && hp > 0) PlayRevive(pawn);
}

void BattleController::PlayDamage(const BattlePawn& pawn, Blow blow) {
  engine::Ref<BattlePuppet> puppet = pawn->Puppet;
  auto recover = [pawn, puppet] {
    // IsBreak may have been set while the flinch was playing, and the idle motion would then
    // replace the fall.
    if (pawn->IsBreak.Value()) return;
    puppet->PlayIdle();
    puppet->RecoverStatusEffectInfluence();
  };
  auto fall = [pawn, puppet] { BattleUtility::NextFrameAction([pawn] { pawn->IsBreak.Set(true); }, *puppet); };
  if (blow.HasVoice) puppet->PlayDamageVoice();
  puppet->PlaySyncDamage(blow.IsFelling ? engine::Callback(*puppet, fall) : engine::Callback(*puppet, recover));
}

void BattleController::PlayFall(const BattlePawn& pawn) {
  engine::Ref<BattlePuppet> puppet = pawn->Puppet;
  puppet->ReturnAllLoopEffect(/*isStopEffectInfulence=*/false);
  puppet->PlayExtinctionEffect();
  puppet->PlayExtinctionVoice();
  puppet->PlayDeath();
  // The fade keeps step with the game speed: at speed 2 it takes half of FadeoutDuration. IsDead
  // is set only when it ends, so the hiding, the tear and a waiting revival all come after it.
  float seconds = Define::Puppet::FadeoutDuration / BattleUtility::GameSpeed();
  puppet->Hide(EasingUtility::EasingKind::EaseOutSine, seconds, {*puppet, [pawn] { pawn->IsDead.Set(true); }});
}

void BattleController::PlayRevive(const BattlePawn& pawn) {
  // HP can rise again while the fade-out is still running, and showing the puppet then would work
  // against it. So this waits for IsDead, or goes on at once if that is already set, and First()
  // keeps it to one revival per call.
  pawn->IsDead.Where(IsSet).First().Subscribe(*pawn->Puppet, [this, pawn] {
    pawn->Puppet->Show(EasingUtility::EasingKind::EaseInCirc, Define::Puppet::FadeinDuration,
                       {*pawn->Puppet, [this, pawn] { GetUp(pawn); }});
  });
}

void BattleController::GetUp(const BattlePawn& pawn) {
  // Both flags are cleared before the HP is looked at, because PlayFall hears only changes of
  // IsBreak. Take a unit revived at 200 HP and hit to 0 during its fade-in: OnHpChanged played no
  // damage, as IsBreak was still true, and only the step from false to true here makes it fall
  // again.
  pawn->IsDead.Set(false);
  pawn->IsBreak.Set(false);
  // Felled again before it was back.
  if (Query()->GetUnitParameter(pawn->UnitId)->Hp.Value() < 1) return pawn->IsBreak.Set(true);
  pawn->UnitHudComponent->SetAlive(true).Show();
  pawn->Puppet->PlayReviveEffect();
  pawn->Puppet->PlayIdle();
  if (HasAura(pawn)) PlayArousalEffect(pawn);
}

bool BattleController::HasAura(const BattlePawn& pawn) const { return pawn->IsAlly() || Query()->IsSabbath(); }

void BattleController::PlayArousalEffect(const BattlePawn& pawn) {
  pawn->Puppet->PlayArousalEffect(pawn->ArousalCount);
}

void BattleController::PlayBarrierDamageSe(const BattlePawn& pawn) {
  BattleRecords::Unit unit = Query()->GetCurrentTurnUnit(pawn->UnitId);
  if (HasStatusEffect(unit->StatusEffects, CorvaneServer::BattleLogStatusEffectKind::Barrier)) {
    Common::Sound().PlaySe(Define::Se::Battle::BarrierDamage);
  }
}

// Rebuilds the HUD icons from scratch, but changes only what differs on the puppet. If the old
// effects were A and B and the present ones are B and C, A ends, B is left running and C starts;
// with `initial`, B is started too.
void BattleController::PlayRenewEffect(const BattlePawn& pawn, bool initial) {
  using enum Define::Battle::StatusEffects;
  if (!pawn) return;
  auto parameter = Query()->GetUnitParameter(pawn->UnitId);
  if (pawn->UnitHudComponent) {
    PlayableHudController()->ClearStatusEffect(pawn);
    for (auto& effect : parameter->StatusEffects) {
      PlayableHudController()->AddStatusEffect(pawn, effect->Duration, effect->Level, effect->LogStatusEffectKind);
    }
  }
  engine::Ref<BattlePuppet> puppet = pawn->Puppet;
  if (!puppet) return;
  for (auto& effect : parameter->OldStatusEffects) {
    auto look = BattleQuery::GetAvailablePlayEffect(effect->LogStatusEffectKind);
    if (look == Unknown || parameter->Has(effect->LogStatusEffectKind)) continue;
    if (look == Barrier) puppet->PlayBarrierBreakEffect();
    look == Barrier ? puppet->HideBarrierLoopEffect() : puppet->HideStatusEffect(look);
  }
  // A unit without HP still loses its ended effects above, but gets no new ones.
  if (parameter->Hp.Value() < 1) return;
  for (auto& effect : parameter->StatusEffects) {
    auto look = BattleQuery::GetAvailablePlayEffect(effect->LogStatusEffectKind);
    bool isShown = !initial && HasStatusEffect(parameter->OldStatusEffects, effect->LogStatusEffectKind);
    if (look == Unknown || isShown) continue;
    look == Barrier ? puppet->PlayBarrierLoopEffect() : puppet->PlayStatusEffect(look);
  }
}

void BattleController::DropTear(const BattlePawn& pawn) {
  // A unit that the query counts as alive in the current turn leaves no tear, even though IsDead
  // was set.
  if (Query()->IsAliveInCurrentTurn(pawn)) return;
  int unitId = pawn->UnitId;
  // Bound to the controller and not to the puppet, and with the id held by value, so the points
  // are still counted if the puppet goes before the tear has landed.
  CreateAndPlayTearDrop(pawn, Query()->IsRareNymph(unitId)).Subscribe(*this, [this, unitId] {
    int points = Query()->GetDropEventPoint(unitId);
    BattleHudController()->PlayDropHud(unitId, points);
    BattleWindow()->BattleFooterScreen()->PointScreen()->AddPoint(points, TearCountDelay);
  });
}

engine::Stream<engine::Ref<TearDropComponent>> BattleController::CreateAndPlayTearDrop(const BattlePawn& pawn,
                                                                                       bool isRareDrop) {
  namespace Tear = Define::Battle::Const::Nymph::TearDrop;
  // It hangs under the battle world and not under the puppet, which is being hidden at this
  // moment.
  pawn->DropItem = CloneCorvaneBehaviour(_tearDrop, _battleWorld);
  pawn->DropItem->Show();
  Common::Sound().PlaySe(Define::Se::Battle::Nymph::TearDrop, /*useJukeBox=*/false);
  return pawn->DropItem->SetCurrentCamera(Common::Camera().GetCamera(Define::Name::Camera::Battle))
      .SetRandomDrop(Tear::DropRange)
      .SetTimeRate(BattleUtility::GameSpeed())
      .SetScaleSize(isRareDrop ? Tear::RareSize : Tear::NormalSize)
      .Play(pawn->Puppet->Transform()->Position() + engine::Vec3{0, Tear::DropOffset, 0});
}
