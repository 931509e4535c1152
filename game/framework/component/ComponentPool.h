/*
 * Clones a template under a fixed parent whenever the engine's pool needs another instance.
 * Renting, returning and clearing stay with that pool; the overrides announce each step on a
 * subject and then pass it on, so listeners act before the pool does.
 */
#pragma once
#include "engine/object/Clone.h"
#include "engine/stream/ObjectPool.h"
#include "game/framework/fwd.h"

// Recycles the copies of one template.
template <class T>
class ComponentPool : public engine::ObjectPool<T> {
public:
  engine::Subject<engine::Ref<T>> BeforeRent;
  engine::Subject<engine::Ref<T>> BeforeReturn;
  engine::Subject<engine::Ref<T>> BeforeClear;

  // The component serves as the pattern to clone; what CreateInstance hands out are copies of it.
  ComponentPool(const engine::Ref<engine::Transform>& parent, const engine::Ref<T>& component)
      : _component(component), _parent(parent) {}

  // The last one made.
  const engine::Ref<T>& Instance() const { return _instance; }

protected:
  engine::Ref<T> CreateInstance() override {
    _instance = engine::Clone(_component, _parent, true);
    // Keeps a new copy out of sight until it is rented.
    _instance->SceneObject()->SetActive(false);
    return _instance;
  }
  void OnBeforeRent(const engine::Ref<T>& instance) override {
    BeforeRent.Next(instance);
    engine::ObjectPool<T>::OnBeforeRent(instance);
  }
  void OnBeforeReturn(const engine::Ref<T>& instance) override {
    BeforeReturn.Next(instance);
    engine::ObjectPool<T>::OnBeforeReturn(instance);
  }
  void OnClear(const engine::Ref<T>& instance) override {
    BeforeClear.Next(instance);
    engine::ObjectPool<T>::OnClear(instance);
  }

private:
  // Null until the first copy is made, then replaced by each new one, whether or not that one is
  // rented.
  engine::Ref<T> _instance;
  engine::Ref<T> _component;
  engine::Ref<engine::Transform> _parent;
};
