#pragma once
#include <memory>

#include "engine/stream/Subject.h"
#include "game/audio/ParticleBuilder.h"
#include "game/audio/fwd.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/component/SelectablePool.h"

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

  // For who works on effects: those that would be downloaded come from the game's own resources, below that path.
  void SetIsLocalTest(bool isLocalTest) { _isLocalTest = isLocalTest; }
  void SetLocalTestPath(const std::string& localTestPath) { _localTestPath = localTestPath; }

  // None for an effect that is not loaded. One that does not loop returns by itself.
  Effect Play(const std::string& effectName, bool playOnAwake = false);
  // Not started; its object is inactive.
  Effect Get(const std::string& effectName);
  Effect GetWithNoReturn(const std::string& effectName);
  // Nothing for one that is back already.
  void Return(Effect effect);
  void ReturnParticles(std::vector<Effect>& particleList);
  // It ends with its present turn.
  void StopLoop(const Effect& effect);
  // Preloads that are still waiting end without a value.
  void RemovePools();

private:
  enum class State { Unload, Loading, Loaded };
  struct EffectPool {
    engine::Rx<State> CurrentState{State::Unload};
    std::unique_ptr<SelectablePool<engine::Particles>> Pool;
    float Speed = 1;  // of its copies, unless who plays one says otherwise
  };
  // One call of Preload.
  struct Order {
    std::shared_ptr<EffectPool> Entry;
    std::string Name;
    int Count = 0;
    bool UsesPool = false;
    engine::Subject<> Done;
  };

  void Load(const Order& order, const engine::Ref<engine::Transform>& parent, bool isForceLocal);
  void SetUp(Order order, const engine::Ref<engine::Transform>& parent, const Effect& prototype);
  void Fill(Order order);
  Effect Build(const std::string& effectName, bool playOnAwake);
  void ReturnAtEnd(const Effect& effect);

  bool _isLocalTest = false;
  std::string _localTestPath;
  ParticleBuilder _particleBuilder;
  std::map<std::string, std::shared_ptr<EffectPool>> _effectDict;
  std::map<Effect, engine::Subscriptions> _rented;  // with what waits for their start and their end
  float _delayTime = 0;
  std::string _localPath;
  FIELDS_ON(SingletonBehaviour)
};

}  // namespace Corvane::Framework
