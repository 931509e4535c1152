#include "game/audio/EffectManager.h"

#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"

namespace Corvane::Framework {

REGISTER(EffectManager);

engine::Stream<> EffectManager::Preload(const std::string& effectName, int effectCount, bool isForceLocal,
                                        bool usePool) {
  return Preload(Transform(), effectName, effectCount, isForceLocal, usePool);
}

engine::Stream<> EffectManager::Preload(const engine::Ref<engine::Transform>& parent, const std::string& effectName,
                                        int effectCount, bool isForceLocal, bool usePool) {
  Order order{effectName, effectCount, usePool, {}};
  std::shared_ptr<EffectPool>& pool = _effectDict[effectName];
  if (pool) {
    auto isDecided = [](State state) { return state != State::Loading; };
    pool->CurrentState.Where(isDecided).First().Subscribe(*this, [this, pool, order](State state) mutable {
      if (state == State::Loaded) return Fill(pool, order);
      order.Done.End();
    });
  } else {
    pool = std::make_shared<EffectPool>();
    pool->CurrentState.Set(State::Loading);
    Load(order, parent, isForceLocal);
  }
  return order.Done;
}

void EffectManager::Load(const Order& order, const engine::Ref<engine::Transform>& parent, bool isForceLocal) {
  if (isForceLocal) {
    return SetUp(order, parent, engine::Resources::Load<engine::Particles>(_localPath + order.Name));
  }
  Common::Delvo()
      .LoadAsset<engine::Particles>(order.Name, order.Name)
      .Subscribe(
          *this, [=, this](const Effect& prototype) { SetUp(order, parent, prototype); },
          [=, this](const std::exception_ptr&) { SetUp(order, parent, {}); });
}

void EffectManager::SetUp(const Order& order, const engine::Ref<engine::Transform>& parent, const Effect& prototype) {
  auto found = _effectDict.find(order.Name);
  if (found == _effectDict.end()) return engine::Subject<>(order.Done).End();  // removed meanwhile
  std::shared_ptr<EffectPool> pool = found->second;
  if (!prototype) {
    LogUtility::LogWarning("there is no effect " + order.Name);
    _effectDict.erase(found);
    pool->CurrentState.Set(State::Unload);
    return engine::Subject<>(order.Done).End();
  }
  _particleBuilder.SetParent({}).Build(prototype);
  _particleBuilder.Reset();
  pool->Pool = std::make_unique<SelectablePool<engine::Particles>>(parent, prototype);
  ResetParameter();
  Fill(pool, order);
}

void EffectManager::Fill(const std::shared_ptr<EffectPool>& pool, Order order) {
  pool->CurrentState.Set(State::Loading);
  pool->Pool->SetUsePool(order.UsesPool);
  pool->Pool->PreloadAsync(order.Count, order.Count).Subscribe(*this, [pool, order]() mutable {
    order.Done.Next();
    order.Done.End();
    pool->CurrentState.Set(State::Loaded);
  });
}

// What the next effect is to look like

EffectManager& EffectManager::SetParent(const engine::Ref<engine::Transform>& parent) {
  _particleBuilder.SetParent(parent);
  return *this;
}
EffectManager& EffectManager::SetLayer(const std::string& layerName) {
  _particleBuilder.SetLayer(layerName);
  return *this;
}
EffectManager& EffectManager::SetPosition(engine::Vec3 position) {
  _particleBuilder.SetPosition(position);
  return *this;
}
EffectManager& EffectManager::SetLocalPosition(engine::Vec3 localPosition) {
  _particleBuilder.SetLocalPosition(localPosition);
  return *this;
}
EffectManager& EffectManager::SetLocalRotation(engine::Quat localRotation) {
  _particleBuilder.SetLocalRotation(localRotation);
  return *this;
}
EffectManager& EffectManager::SetLocalScale(engine::Vec3 localScale) {
  _particleBuilder.SetLocalScale(localScale);
  return *this;
}
EffectManager& EffectManager::SetLoop(bool isLoop) {
  _particleBuilder.SetLoop(isLoop);
  return *this;
}
EffectManager& EffectManager::SetSortingOrder(int sortingOrder) {
  _particleBuilder.SetSortingOrder(sortingOrder);
  return *this;
}
EffectManager& EffectManager::SetSpeed(float speed) {
  if (speed != 1) _particleBuilder.SetSpeed(speed);
  return *this;
}
EffectManager& EffectManager::SetDelay(float delayTime) {
  _delayTime = delayTime;
  return *this;
}
EffectManager& EffectManager::SetLocalPath(const std::string& localPath) {
  _localPath = localPath;
  return *this;
}
EffectManager& EffectManager::ResetParameter() {
  _delayTime = 0;
  _localPath.clear();
  return *this;
}

// Copies

EffectManager::Effect EffectManager::Build(const std::string& effectName, bool playOnAwake) {
  auto found = _effectDict.find(effectName);
  if (found == _effectDict.end() || !found->second->Pool) {
    LogUtility::LogWarning("Play after preload", "unpreload");
    return {};
  }
  Effect effect = found->second->Pool->Rent();
  _particleBuilder.SetPlayOnAwake(playOnAwake).Build(effect);
  _particleBuilder.Reset();
  effect->SceneObject()->SetName(effectName);
  return effect;
}

void EffectManager::ReturnAtEnd(const Effect& effect) {
  if (effect->Loop()) return;
  engine::WhenDeactivated(effect->SceneObject()).First().Subscribe(*effect, [this, effect] {
    engine::NextFrame().Subscribe(*this, [this, effect] { Return(effect); });
  });
}

EffectManager::Effect EffectManager::Play(const std::string& effectName, bool playOnAwake) {
  Effect effect = Build(effectName, playOnAwake);
  if (effect) {
    ReturnAtEnd(effect);
    if (_delayTime > 0) {
      engine::Timer(_delayTime).Subscribe(*effect, [effect] { effect->Play(); });
    } else {
      effect->Play();
    }
  }
  ResetParameter();
  return effect;
}

EffectManager::Effect EffectManager::Get(const std::string& effectName) {
  Effect effect = GetWithNoReturn(effectName);
  if (effect) ReturnAtEnd(effect);
  return effect;
}

EffectManager::Effect EffectManager::GetWithNoReturn(const std::string& effectName) {
  Effect effect = Build(effectName, false);
  if (effect) effect->SceneObject()->SetActive(false);
  return effect;
}

void EffectManager::Return(const Effect& effect) {
  if (!effect) return;
  auto found = _effectDict.find(effect->SceneObject()->Name());
  if (found == _effectDict.end() || !found->second->Pool) return engine::DestroyNow(effect->SceneObject());
  found->second->Pool->Return(effect);
  if (effect) effect->Transform()->SetParent(Transform(), true);
}

void EffectManager::ReturnParticles(std::vector<Effect>& particleList) {
  for (const Effect& effect : std::exchange(particleList, {})) Return(effect);
}

void EffectManager::StopLoop(const Effect& effect) {
  if (!effect || !effect->Loop()) return;
  effect->SetLoop(false);
  engine::WhenDeactivated(effect->SceneObject()).First().Subscribe(*effect, [effect] {
    engine::NextFrame().Subscribe(*effect, [effect] { effect->SetLoop(true); });
  });
}

void EffectManager::RemovePools() {
  for (auto& [name, pool] : std::exchange(_effectDict, {})) {
    if (pool->Pool) pool->Pool->Dispose();
  }
  _particleBuilder.Reset();
}

}  // namespace Corvane::Framework
