/*
 * Lends particle effects by name and takes them back. The first preload of a name makes its entry
 * in `_effectDict`, loads a prototype, shapes it with the settings gathered so far and fills a
 * pool. Further preloads of that name wait until the entry is decided and then fill the same pool.
 * Play and Get rent a copy through Build, which spends the gathered settings and notes the copy in
 * `_rented`. Return ends what still waits for that copy and gives it to the pool.
 */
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
  std::shared_ptr<EffectPool>& entry = _effectDict[effectName];
  bool isNew = !entry;
  if (isNew) entry = std::make_shared<EffectPool>();
  // The order shares the entry, so its callbacks can still read the state after the entry has left
  // the dictionary.
  Order order{entry, effectName, effectCount, usePool, {}};
  if (isNew) {
    // Must come before Load: a new entry begins as Unload, which SetUp would take for one that was
    // removed meanwhile.
    entry->CurrentState.Set(State::Loading);
    Load(order, parent, isForceLocal);
  } else {
    auto isDecided = [](State state) { return state != State::Loading; };
    // An entry that is loaded already answers at once, one that is loading when it is decided.
    entry->CurrentState.Where(isDecided).First().Subscribe(*this, [this, order](State state) mutable {
      if (state == State::Loaded) return Fill(order);
      order.Done.End();
    });
  }
  return order.Done;
}

void EffectManager::Load(const Order& order, const engine::Ref<engine::Transform>& parent, bool isForceLocal) {
  if (isForceLocal || _isLocalTest) {
    // The two are simply joined: "fx/" and "spark" give "fx/spark", so the path has to bring its
    // own separator.
    std::string path = (isForceLocal ? _localPath : _localTestPath) + order.Name;
    return SetUp(order, parent, engine::Resources::Load<engine::Particles>(path));
  }
  // A failed download goes on without a prototype, so SetUp deals with a missing effect in one
  // place for both sources.
  Common::Delvo()
      .LoadAsset<engine::Particles>(order.Name, order.Name)
      .Subscribe(
          *this, [=, this](const Effect& prototype) { SetUp(order, parent, prototype); },
          [=, this](const std::exception_ptr&) { SetUp(order, parent, {}); });
}

void EffectManager::SetUp(Order order, const engine::Ref<engine::Transform>& parent, const Effect& prototype) {
  EffectPool& entry = *order.Entry;
  if (entry.CurrentState.Value() == State::Unload) return order.Done.End();  // removed meanwhile
  if (!prototype) {
    LogUtility::LogWarning("there is no effect " + order.Name);
    // Erased so that a later preload of the name tries again. The order keeps the entry alive, and
    // the Unload below ends the preloads that wait for it.
    _effectDict.erase(order.Name);
    entry.CurrentState.Set(State::Unload);
    return order.Done.End();
  }
  // The prototype takes the gathered settings except the parent, and its copies inherit them: a
  // sorting order of 7 set before the preload is that of later copies too.
  _particleBuilder.SetParent({}).Build(prototype);
  _particleBuilder.Reset();
  // Read after Build, so a speed that was set for the template is the one that copies go back to.
  entry.Speed = prototype->SimulationSpeed();
  entry.Pool = std::make_unique<SelectablePool<engine::Particles>>(parent, prototype);
  ResetParameter();
  Fill(order);
}

void EffectManager::Fill(Order order) {
  EffectPool& entry = *order.Entry;
  entry.CurrentState.Set(State::Loading);
  engine::Stream<State> filled =
      entry.Pool->SetUsePool(order.UsesPool).PreloadAsync(order.Count, order.Count).Select([] {
        return State::Loaded;
      });
  engine::Stream<State> removed = entry.CurrentState.Where([](State state) { return state == State::Unload; });
  // The removal races with the filling, so that a preload ends either way: with a value if the
  // copies came first, without one if the entry went.
  engine::Race(filled, removed).First().Subscribe(*this, [order](State outcome) mutable {
    if (outcome == State::Loaded) order.Done.Next();
    order.Done.End();
    engine::Rx<State>& state = order.Entry->CurrentState;
    // A removed entry stays Unload; only one that is still loading may become Loaded.
    if (state.Value() == State::Loading) state.Set(State::Loaded);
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
  // Clears only what the manager holds itself. The builder keeps its settings until they are used
  // or the pools are removed.
  _delayTime = 0;
  _localPath.clear();
  return *this;
}

// Copies

// The copy is inactive.
EffectManager::Effect EffectManager::Build(const std::string& effectName, bool playOnAwake) {
  // Taken before the lookup, so a call for an effect that is not loaded spends its settings too,
  // and they do not turn up on the next one.
  ParticleBuilder builder = std::exchange(_particleBuilder, {});
  auto found = _effectDict.find(effectName);
  if (found == _effectDict.end() || !found->second->Pool) {
    LogUtility::LogWarning("Play after preload", "unpreload");
    return {};
  }
  Effect effect = found->second->Pool->Rent();
  effect->SceneObject()->SetActive(false);  // it may have started by itself, before its delay
  builder.SetPlayOnAwake(playOnAwake).Build(effect);
  effect->SceneObject()->SetName(effectName);
  std::erase_if(_rented, [](const auto& rented) { return !rented.first; });  // gone with their parents
  _rented.try_emplace(effect);
  return effect;
}

void EffectManager::ReturnAtEnd(const Effect& effect) {
  // Asked once, when the copy is handed out. One that loops then stays with its caller, even after
  // StopLoop.
  if (effect->Loop()) return;
  engine::Stream<> ended = engine::WhenDeactivated(effect->SceneObject()).First().DelayFrames(1);
  // Kept with the copy in `_rented`, so an earlier Return cancels it and it cannot end the copy's
  // next use.
  _rented[effect].Add(ended.Subscribe(*this, [this, effect] { Return(effect); }));
}

EffectManager::Effect EffectManager::Play(const std::string& effectName, bool playOnAwake) {
  float delay = _delayTime;
  ResetParameter();
  Effect effect = Build(effectName, playOnAwake);
  if (!effect) return {};
  effect->SceneObject()->SetActive(true);
  ReturnAtEnd(effect);
  if (delay > 0) {
    // Until then the copy is active but not playing. Return cancels this start as well.
    _rented[effect].Add(engine::Timer(delay).Subscribe(*effect, [effect] { effect->Play(); }));
  } else {
    effect->Play();
  }
  return effect;
}

EffectManager::Effect EffectManager::Get(const std::string& effectName) {
  Effect effect = GetWithNoReturn(effectName);
  if (effect) ReturnAtEnd(effect);
  return effect;
}

EffectManager::Effect EffectManager::GetWithNoReturn(const std::string& effectName) { return Build(effectName, false); }

void EffectManager::Return(Effect effect) {
  if (!effect) return;
  auto rented = _rented.extract(effect);
  if (rented) rented.mapped().Dispose();
  auto found = _effectDict.find(effect->SceneObject()->Name());
  // A copy whose pools were removed, or whose object was renamed, finds no pool under its name and
  // is destroyed.
  if (found == _effectDict.end() || !found->second->Pool) return engine::DestroyNow(effect->SceneObject());
  // Twice in the pool, it would be given to two callers at once.
  bool isBack = !rented && effect->Transform()->Parent() == Transform();
  if (isBack) return;
  found->second->Pool->Return(effect);
  // The copy is gone here if its pool keeps none.
  if (!effect) return;
  // Away from the parent it was shown under, so that it does not vanish with that one. The test
  // above also knows a returned copy by this parent.
  effect->Transform()->SetParent(Transform(), true);
  // Undoes a SetSpeed of this use: a copy played at 2 goes back to the speed of its entry, such as
  // 1.
  ParticleBuilder::SetSpeeds(*effect->SceneObject(), found->second->Speed);
}

void EffectManager::ReturnParticles(std::vector<Effect>& particleList) {
  for (const Effect& effect : std::exchange(particleList, {})) Return(effect);
}

void EffectManager::StopLoop(const Effect& effect) {
  if (!effect || !effect->Loop()) return;
  effect->SetLoop(false);
  // The loop is set again one frame after the object went inactive, so the copy is a loop again
  // for its next use.
  engine::WhenDeactivated(effect->SceneObject()).First().Subscribe(*effect, [effect] {
    engine::NextFrame().Subscribe(*effect, [effect] { effect->SetLoop(true); });
  });
}

void EffectManager::RemovePools() {
  // The dictionary is emptied before the loop, so whoever reacts to Unload by preloading again
  // does not disturb the iteration.
  for (auto& [name, entry] : std::exchange(_effectDict, {})) {
    if (entry->Pool) entry->Pool->Dispose();
    entry->CurrentState.Set(State::Unload);
  }
  _particleBuilder.Reset();
}

}  // namespace Corvane::Framework
