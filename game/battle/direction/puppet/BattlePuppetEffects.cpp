// The particle effects on a BattlePuppet, with their sounds.
#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/puppet/CharacterLocator.h"
#include "game/battle/direction/setup/PuppetSetup.h"
#include "game/battle/flow/Converter.h"
#include "game/core/define/BattleEffect.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/puppet/model/base/PuppetBase.h"

namespace PuppetEffect = Define::Battle::Effect;
namespace PuppetSe = Define::Se::Battle;

// Plays at once what the set-up has loaded and otherwise loads it first, so the effect may begin
// after this returns. The options are copied into the callback, and a position in them is the one
// from the time of the call.
void BattlePuppet::PlayEffect(const std::string& effectName, const EffectOptions& options) {
  if (effectName.empty()) return;
  if (_puppetSetup && _puppetSetup->IsLoadedParticle(effectName)) return PlayParticleEffect(effectName, options);
  engine::Subscription load =
      Common::Effect().Preload(effectName, 1, /*isForceLocal=*/false, /*usePool=*/false).Subscribe(*this, [=, this] {
        PlayParticleEffect(effectName, options);
      });
  // A loop that is given back before it has come must not begin.
  if (options.IsLoop) std::exchange(_loopEffectLoads[effectName], load).Dispose();
}

void BattlePuppet::PlayParticleEffect(const std::string& effectName, const EffectOptions& options) {
  // Refuses the name while its loop is alive, even for a one-shot. An entry whose effect has
  // become null does not block a new one.
  if (auto looping = _loopEffectDict.find(effectName); looping != _loopEffectDict.end() && looping->second) return;
  auto& effects = Common::Effect();
  if (options.IsWorldPosition) {
    effects.SetPosition(options.Position);
  } else {
    effects.SetParent(_ipuppet->GetEffectAttachObject(options.AttachObject)->Transform());
    effects.SetLocalPosition(options.Position);
  }
  // In world space there is no puppet above the effect whose scale would need cancelling, so the
  // plain table size applies whatever IsPuppetScaleDepend says.
  effects.SetLocalScale(GetEffectSize(options.IsWorldPosition || options.IsPuppetScaleDepend));
  engine::Ref<engine::Particles> effect = effects.SetLocalRotation({}).SetLoop(options.IsLoop).Play(effectName);
  if (options.IsLoop) _loopEffectDict[effectName] = effect;
}

void BattlePuppet::ReturnLoopEffect(const std::string& effectName) {
  // The loop may still be loading or already playing, so both maps are cleared of it. An unknown
  // name does nothing.
  if (auto load = _loopEffectLoads.extract(effectName)) load.mapped().Dispose();
  if (auto looping = _loopEffectDict.extract(effectName); looping && looping.mapped()) {
    Common::Effect().Return(looping.mapped());
  }
}

void BattlePuppet::ReturnAllLoopEffect(bool isStopEffectInfulence) {
  // The map is emptied before the loop runs over its old content. Below, the name is copied
  // because ReturnLoopEffect takes out the very entry that holds it.
  for (auto& [name, load] : std::exchange(_loopEffectLoads, {})) load.Dispose();
  while (!_loopEffectDict.empty()) ReturnLoopEffect(std::string(_loopEffectDict.begin()->first));
  if (isStopEffectInfulence) StopAllStatusEffectInfluence();
}

void BattlePuppet::ReplayAllLoopEffect() {
  for (const auto& [name, effect] : _loopEffectDict) {
    if (effect) effect->SceneObject()->SetActive(true);
  }
  // The objects are activated now and played a frame later. The map is read again then, so a loop
  // returned in between is not started, and one lost in between is skipped.
  engine::NextFrame().Subscribe(*this, [this] {
    for (const auto& [name, effect] : _loopEffectDict) {
      if (effect) effect->Play();
    }
  });
}

BattlePuppet::EffectOptions BattlePuppet::AtFeet(bool isLoop) const {
  // Reads the world position now: the effect stays where the unit stood, even if it is hidden or
  // moved afterwards.
  return {.IsLoop = isLoop, .Position = Transform()->Position(), .IsWorldPosition = true};
}

// Status effects

void BattlePuppet::PlayStatusEffect(Status statusEffect) {
  PlayEffect(Converter::Effect::GetStatusEffectName(statusEffect), {.IsLoop = true, .IsPuppetScaleDepend = false});
  PlayStatusEffectInfluence(statusEffect);
}

void BattlePuppet::PlayStatusEffectSe(Status statusEffect) {
  Common::Sound().PlaySe(Converter::Effect::GetStatusEffectSeLocation(statusEffect));
}

void BattlePuppet::HideStatusEffect(Status statusEffect) {
  ReturnLoopEffect(Converter::Effect::GetStatusEffectName(statusEffect));
  StopAllStatusEffectInfluence();
}

void BattlePuppet::PlayBarrierLoopEffect() {
  PlayEffect(PuppetEffect::Barrier::LoopBarrier,
             {.IsLoop = true, .Position = _characterLocator->GetBarrierOffset(PuppetKind())});
  // Sounds at the call, whether the particles are still loading or the loop was already running.
  Common::Sound().PlaySe(PuppetSe::BarrierGet);
}

void BattlePuppet::HideBarrierLoopEffect() { ReturnLoopEffect(PuppetEffect::Barrier::LoopBarrier); }

void BattlePuppet::PlayBarrierBreakEffect() {
  PlayEffect(PuppetEffect::Barrier::BarrierBreak, {.Position = _characterLocator->GetBarrierOffset(PuppetKind())});
  Common::Sound().PlaySe(PuppetSe::BarrierBreak);
}

// Auras

void BattlePuppet::PlayArousalEffect(int awakeLevel) {
  // Each level has its own effect name, so the check for a running loop of the same name would let
  // two levels glow together.
  HideArousalEffect();
  PlayEffect(Converter::Effect::GetArousalEffectName(awakeLevel), {.IsLoop = true, .AttachObject = Chest()});
}

void BattlePuppet::HideArousalEffect() {
  using namespace PuppetEffect::ArousalLevel;
  // Goes through all four since the current level is not stored; this also cancels one that is
  // still loading.
  for (const char* aura : {ArousalLevel1, ArousalLevel2, ArousalLevel3, ArousalLevel4}) ReturnLoopEffect(aura);
}

void BattlePuppet::PlayShotAura(Element elementKind) {
  PlayEffect(Converter::Effect::GetShotAuraEffectName(elementKind), {});
}

void BattlePuppet::PlayStartMetamorphoisisAura(Element elementKind) {
  PlayEffect(Converter::Effect::GetStartMetamorphosisAuraEffectName(elementKind), {});
}

void BattlePuppet::PlayAwakeShotAura() { PlayEffect(PuppetEffect::ShotAura::Awake, {}); }

void BattlePuppet::PlayCritical() {
  // The false here and IsPuppetScaleDepend = false belong together: both the offset and the size
  // then cancel the puppet's scale. Changing one alone would put the effect off its mark on units
  // whose scale is not 1.
  engine::Vec3 offset = GetImpactOffset(Define::Battle::ImpactKind::Damage, false);
  PlayEffect(PuppetEffect::Fatal, {.Position = offset, .IsPuppetScaleDepend = false});
  Common::Sound().PlaySe(PuppetSe::Fatal);
}

// Falling and coming back

void BattlePuppet::PlayExtinctionEffect() {
  // Every kind other than BurstPuppet falls as an enemy does.
  PuppetKind() == Define::Puppet::PuppetKind::BurstPuppet ? PlayCharacterExtinctionEffect()
                                                          : PlayEnemyExtinctionEffect();
}

void BattlePuppet::PlayCharacterExtinctionEffect() {
  PlayEffect(PuppetEffect::CharacterExtinction, AtFeet());
  Common::Sound().PlaySe(PuppetSe::CharacterExtinction);
}

void BattlePuppet::PlayEnemyExtinctionEffect() {
  PlayEffect(PuppetEffect::EnemyExtinction, AtFeet());
  Common::Sound().PlaySe(PuppetSe::EnemyExtinction);
}

void BattlePuppet::PlayReviveEffect() {
  PlayEffect(PuppetEffect::Revive, {});
  Common::Sound().PlaySe(PuppetSe::RevivalHit);
}

void BattlePuppet::HideWithAntiRevive() {
  PlayAntiReviveStart();
  Common::Sound().PlaySe(PuppetSe::AntiRevive);
  Hide();
  // The timer sits in the slot of the loop it will start, so HideAntiReviveLoop also works during
  // the delay. Without that, a unit revived early would still get the loop.
  _loopEffectLoads[PuppetEffect::AntiReviveLoop] =
      engine::Timer(PuppetEffect::AntiReviveDelay).Subscribe(*this, [this](int64_t) { PlayAntiReviveLoop(); });
}

void BattlePuppet::PlayAntiReviveStart() { PlayEffect(PuppetEffect::AntiReviveStart, AtFeet()); }

void BattlePuppet::PlayAntiReviveLoop() { PlayEffect(PuppetEffect::AntiReviveLoop, AtFeet(/*isLoop=*/true)); }

// Ends the loop in any of its stages: waiting for the timer, loading or playing.
void BattlePuppet::HideAntiReviveLoop() { ReturnLoopEffect(PuppetEffect::AntiReviveLoop); }

void BattlePuppet::PlayAntiReviveHit() {
  PlayEffect(PuppetEffect::AntiReviveHit, AtFeet());
  Common::Sound().PlaySe(PuppetSe::AntiReviveHit);
}
