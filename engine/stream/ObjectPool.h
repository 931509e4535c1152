/*
 * Hands out components from a first-in, first-out queue and makes a new one when no living one is
 * idle. Derived pools supply the creation and may replace the hooks, which by default switch the
 * scene object on and off. Preloading passes new instances through Return, so they are switched
 * off and queued like used ones.
 */
#pragma once
#include <deque>

#include "engine/object/SceneObject.h"
#include "engine/stream/Sources.h"

namespace engine {

// Keeps finished components for the next use; the one that has been idle longest is taken first.
template <class T>
class ObjectPool {
public:
  virtual ~ObjectPool() = default;

  Ref<T> Rent() {
    while (!_idle.empty()) {
      Ref<T> instance = _idle.front();
      _idle.pop_front();
      if (!instance) continue;  // removed meanwhile
      OnBeforeRent(instance);
      return instance;
    }
    Ref<T> instance = CreateInstance();
    OnBeforeRent(instance);
    return instance;
  }
  void Return(const Ref<T>& instance) {
    // After Dispose an instance is not taken back: it is neither switched off nor queued.
    if (!instance || _isDisposed) return;
    OnBeforeReturn(instance);
    _idle.push_back(instance);
  }
  void Clear() {
    for (std::deque<Ref<T>> idle = std::exchange(_idle, {}); auto& instance : idle) {
      if (instance) OnClear(instance);
    }
  }
  void Dispose() {
    Clear();
    _isDisposed = true;
  }
  // Idle ones.
  int Count() const {
    int count = 0;
    // Components removed while idle stay queued as null until Rent meets them, so the queue's size
    // would count too many.
    for (auto& instance : _idle) count += instance != nullptr;
    return count;
  }
  // Makes instances until `count` are idle, at most `perFrame` a frame; one value when done.
  Stream<> PreloadAsync(int count, int perFrame) {
    return Stream<>([this, count, perFrame](const detail::ObserverPtr<>& down) {
      auto link = detail::EachFrame([this, count, perFrame, down, alive = std::weak_ptr<bool>(_alive)] {
        // The weak flag expires with the pool, so it is tested before anything reaches through
        // `this`.
        if (alive.expired() || down->IsDisposed()) return false;
        // For 10 instances at 4 a frame an empty pool makes 4, 4 and 2, and speaks in the third
        // frame.
        for (int i = 0; i < perFrame && Count() < count; i++) Return(CreateInstance());
        if (Count() < count && perFrame > 0) return true;
        down->Next();
        down->End();
        return false;
      });
      down->OnDispose([weak = std::weak_ptr(link)] { Subscription(weak).Dispose(); });
    });
  }

protected:
  virtual Ref<T> CreateInstance() = 0;
  virtual void OnBeforeRent(const Ref<T>& instance) { instance->SceneObject()->SetActive(true); }
  virtual void OnBeforeReturn(const Ref<T>& instance) { instance->SceneObject()->SetActive(false); }
  virtual void OnClear(const Ref<T>& instance) { Destroy(instance->SceneObject()); }

private:
  std::deque<Ref<T>> _idle;
  std::shared_ptr<bool> _alive = std::make_shared<bool>(true);
  bool _isDisposed = false;
};

}  // namespace engine
