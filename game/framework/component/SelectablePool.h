#pragma once
#include "game/framework/component/ComponentPool.h"

// A pool that can be switched off: then each Rent makes a new copy and each Return removes it.
template <class T>
class SelectablePool {
public:
  bool IsNonPool = false;

  SelectablePool(const engine::Ref<engine::Transform>& parent, const engine::Ref<T>& component)
      : _componentPool(parent, component), _component(component), _parent(parent) {}

  SelectablePool& SetUsePool(bool usePool) {
    IsNonPool = !usePool;
    return *this;
  }
  engine::Ref<T> Rent() { return IsNonPool ? engine::Clone(_component, _parent) : _componentPool.Rent(); }
  void Return(const engine::Ref<T>& component) {
    if (IsNonPool) {
      if (component) engine::DestroyNow(component->SceneObject());
    } else {
      _componentPool.Return(component);
    }
  }
  // Fills the pool, at most `threshold` copies a frame; one value when done.
  engine::Stream<> PreloadAsync(int preloadCount, int threshold) {
    return IsNonPool ? engine::NextFrame() : _componentPool.PreloadAsync(preloadCount, threshold);
  }
  void Clear() { _componentPool.Clear(); }
  void Dispose() { _componentPool.Dispose(); }
  // Idle ones.
  int Count() const { return _componentPool.Count(); }

private:
  ComponentPool<T> _componentPool;
  engine::Ref<T> _component;
  engine::Ref<engine::Transform> _parent;
};
