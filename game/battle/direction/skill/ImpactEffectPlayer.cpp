/*
 * Loads an impact effect ahead of time and shows it when the hit comes. Prepare starts the loading
 * and returns a callback; the caller runs it at the hit, and it leads to PlayOne or PlayEach.
 * These set the placement on the shared effect service and then call Play, which relies on it, so
 * nothing else may use the service in between. Clear ends the pending loads and gives back the
 * particles.
 */
#include "game/battle/direction/skill/ImpactEffectPlayer.h"

#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/battle/direction/skill/ImpactEffectMaster.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/Converter.h"
#include "game/core/define/BattleEffect.h"
#include "game/framework/Common.h"

namespace {

engine::Quat Turned(float degrees) { return engine::Quat::FromEuler({0, degrees, 0}); }

// Some effects are drawn sideways.
std::optional<float> TurnOf(const std::string& effectName) {
  using namespace Define::Battle::Effect;
  // A listed name gets a quarter turn to one side or the other. For the rest no value comes back,
  // and PlayEach then sets no rotation.
  for (const char* name :
       {AnvIroha017_1_02, AnvIroha017_3_02, AnvIroha017_4_02, AnvIroha018_1_02, AnvIroha018_3_02, AnvIroha019_1_02}) {
    if (effectName == name) return -90;
  }
  if (effectName == AnvIroha017_2_02 || effectName == AnvIroha018_2_02) return 90;
  return {};
}

}  // namespace

engine::Callback ImpactEffectPlayer::Prepare(const PlayableImpactEffect& effect, Define::Battle::PlayerKind triggerKind,
                                             const ImpactEffectMaster& master) {
  Order order{effect, triggerKind, master.GetImpactKind(effect.EffectName),
              master.GetEnabledGameSpeed(effect.EffectName)};
  bool isOne = effect.EffectHitKind == Define::Battle::EffectHitKind::One;
  // One shared effect needs a single copy, otherwise one per entry: three puppets give 3. Empty
  // entries are counted too, though PlayEach skips them.
  int count = isOne ? 1 : static_cast<int>(effect.Puppets.size());
  // Both load while the unit winds up, so that they come in the very frame of the hit.
  engine::ResultSubject<bool> loaded;
  _loads.Add(Common::Effect()
                 .Preload(effect.EffectName, count, /*isForceLocal=*/false, /*usePool=*/false)
                 .Subscribe(_owner, [loaded]() mutable { loaded.Set(true); }));
  if (!effect.SeAssetName.empty()) Common::Sound().Load(effect.SeAssetName);
  // The order is captured by value, because the hit comes after Prepare has returned and `effect`
  // may be gone.
  auto show = [=, this](bool) { isOne ? PlayOne(order) : PlayEach(order); };
  // Subscribing only at the hit means that a load already finished shows at once, while a slower
  // one shows when it ends. This relies on the subject keeping its result.
  return {_owner, [=, this] { _loads.Add(loaded.Subscribe(_owner, show)); }};
}

void ImpactEffectPlayer::Clear() {
  // Pending loads go first, so that none can add a particle while the list is handed back.
  _loads.Clear();
  std::erase(_particleList, nullptr);
  if (!_particleList.empty()) Common::Effect().ReturnParticles(_particleList);
}

void ImpactEffectPlayer::PlayOne(const Order& order) {
  Define::Battle::OccurrencePoint point = order.Effect.OccurrencePoint;
  engine::Vec3 place = Converter::Effect::GetHitKindOneImpactEffectLocation(point, order.TriggerKind);
  // Damage away from the centre takes a fixed height; x and z stay as the converter gave them.
  if (point != Define::Battle::OccurrencePoint::Center && order.ImpactKind == Define::Battle::ImpactKind::Damage) {
    place.y = Define::Battle::Effect::Location::DamageOneEffectLocationY;
  }
  // A rival's effect is turned by half a circle, so it points the opposite way to an ally's.
  float turn = order.TriggerKind == Define::Battle::PlayerKind::Ally ? 0 : 180;
  Common::Effect().SetPosition(place).SetLocalScale({1, 1, 1}).SetLocalRotation(Turned(turn));
  Play(order);
}

void ImpactEffectPlayer::PlayEach(const Order& order) {
  for (const engine::Ref<BattlePuppet>& puppet : order.Effect.Puppets) {
    if (!puppet) continue;
    Common::Effect()
        .SetParent(puppet->EffectAttachBone()->Transform())
        .SetLocalPosition(puppet->GetImpactOffset(order.ImpactKind, false))
        .SetLocalScale(puppet->GetEffectSize(false));
    if (auto turn = TurnOf(order.Effect.EffectName)) Common::Effect().SetLocalRotation(Turned(*turn));
    Play(order);
  }
}

void ImpactEffectPlayer::Play(const Order& order) {
  // Effects that do not follow the game speed play at 1. The speed goes to the particle alone; the
  // sound is started without it.
  float speed = order.FollowsGameSpeed ? BattleUtility::ParticleSimulateSpeed() : 1;
  _particleList.push_back(Common::Effect().SetSpeed(speed).Play(order.Effect.EffectName));
  if (!order.Effect.SeAssetName.empty()) Common::Sound().PlaySe(order.Effect.SeAssetName, /*useJukeBox=*/false);
}
