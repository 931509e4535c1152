#pragma once
#include <memory>

#include "engine/stream/Subject.h"
#include "game/audio/ParticleBuilder.h"
#include "game/audio/fwd.h"
#include "game/framework/CorvaneSingletonBehaviour.h"
#include "game/framework/SelectablePool.h"

namespace Corvane::Framework {

// Shows particle effects from pools that callers fill first. It closes with each scene. A copy finds back to its pool
// by the name of its object.
class EffectManager : public CorvaneSingletonBehaviour<EffectManager> {
public:
  using Effect = engine::Ref<engine::Particles>;

  // One value when the copies are there; ends without one when there is no such effect. `isForceLocal`: from the game's
  // own resources.
  engine::Stream<> Preload(const std::string& effectName, int effectCount, bool isForceLocal, bool usePool);
  engine::Stream<> Preload(const engine::Ref<engine::Transform>& parent, const std::string& effectName, int effectCount,
                           bool isForceLocal, bool usePool);

  // These count for the next effect alone, and for the template when a preload loads it.
  EffectManager& SetParent(const engine::Ref<engine::Transform>& parent);
  EffectManager& SetLayer(const std::string& layerName);
  EffectManager& SetPosition(engine::Vec3 position);
  EffectManager& SetLocalPosition(engine::Vec3 localPosition);
  EffectManager& SetLocalRotation(engine::Quat localRotation);
  EffectManager& SetLocalScale(engine::Vec3 localScale);
  EffectManager& SetLoop(bool isLoop);
  EffectManager& SetSortingOrder(int sortingOrder);
  // 1 leaves an earlier one in place.
  EffectManager& SetSpeed(float speed);
  EffectManager& SetDelay(float delayTime);
  EffectManager& SetLocalPath(const std::string& localPath);
  EffectManager& ResetParameter();

  // None for an effect that is not loaded. One that does not loop returns by itself.
  Effect Play(const std::string& effectName, bool playOnAwake = false);
  // Not started; its object is inactive.
  Effect Get(const std::string& effectName);
  Effect GetWithNoReturn(const std::string& effectName);
  void Return(const Effect& effect);
  void ReturnParticles(std::vector<Effect>& particleList);
  // It ends with its present turn.
  void StopLoop(const Effect& effect);
  void RemovePools();

private:
  enum class State { Unload, Loading, Loaded };
  struct EffectPool {
    engine::Rx<State> CurrentState{State::Unload};
    std::unique_ptr<SelectablePool<engine::Particles>> Pool;
  };
  struct Order {
    std::string Name;
    int Count = 0;
    bool UsesPool = false;
    engine::Subject<> Done;
  };

  void Load(const Order& order, const engine::Ref<engine::Transform>& parent, bool isForceLocal);
  void SetUp(const Order& order, const engine::Ref<engine::Transform>& parent, const Effect& prototype);
  void Fill(const std::shared_ptr<EffectPool>& pool, Order order);
  Effect Build(const std::string& effectName, bool playOnAwake);
  void ReturnAtEnd(const Effect& effect);

  ParticleBuilder _particleBuilder;
  std::map<std::string, std::shared_ptr<EffectPool>> _effectDict;
  float _delayTime = 0;
  std::string _localPath;
  FIELDS_ON(SingletonBehaviour)
};

}  // namespace Corvane::Framework
