/*
 * Tries out the effect manager by hand: Preload fills the pools, Play starts a random effect from
 * the same list of names, and Remove drops the pools. Play remembers the effects it was given in
 * _effects, and StopLoop and Return work through that list.
 */
#include "engine/math/Random.h"
#include "engine/render/Particles.h"
#include "game/audio/EffectManager.h"
#include "game/core/LogUtility.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"

namespace Samples {

// Tries the pools of effects. The layout's buttons call its methods.
class EffectManagerTest : public engine::Component {
public:
  engine::Ref<engine::Transform> Parent;

  void Preload() {
    Common::Delvo().Initialization();
    // Loading waits until the connection is ready; First limits this to one signal, so a later one
    // doesn't preload again.
    Common::Delvo().IsReadyAsObservable().First().Subscribe(*this, [this] {
      constexpr int copies = 5;
      for (const char* name : EffectNames) {
        Common::Effect().Preload(name, copies, /*isForceLocal=*/false, /*usePool=*/true).Subscribe(*this, [] {
          LogUtility::Log("ロード完了");
        });
      }
    });
  }

  void Play() {
    // These settings are made on the shared manager and not on an effect, so they have to come
    // before Play.
    EffectManager& effects = Common::Effect().SetLoop(false).SetLayer("UI").SetPosition({0, 0, -1});
    effects.SetLocalScale({100, 100, 100}).SetSortingOrder(engine::Random::Int(-2, 4)).SetParent(Parent);
    // Play may give no effect, and then there is nothing to remember.
    if (auto effect = effects.Play(EffectNames[engine::Random::Int(0, std::size(EffectNames))])) {
      _effects.push_back(effect);
    }
  }

  void StopLoop() {
    for (auto& effect : _effects) Common::Effect().StopLoop(effect);
  }
  void Return() {
    for (auto& effect : _effects) Common::Effect().Return(effect);
  }
  void Remove() { Common::Effect().RemovePools(); }

private:
  static constexpr const char* EffectNames[] = {"fx_fire_l1_v08", "fx_dark_l1_v05", "fx_freez_l1_v05",
                                                "fx_healing_l1_v05"};

  std::vector<EffectManager::Effect> _effects;
  FIELDS(Parent, METHOD(Preload), METHOD(Play), METHOD(StopLoop), METHOD(Return), METHOD(Remove))
};
REGISTER(EffectManagerTest);

}  // namespace Samples
