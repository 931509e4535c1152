/*
 * Builds value tweens, chains and groups around one shared ticker, which has to be ticked from
 * outside for time to pass. Offsets, bare positions and waits come down to To with a worked-out
 * end value. StopAll deactivates each tween that plays, whereas destruction just empties the
 * clock.
 */
#pragma once
#include "game/script/tween/ChainTween.h"
#include "game/script/tween/ParallelTween.h"
#include "game/script/tween/Ticker.h"

namespace ScriptEngine {

// Makes the tweens of one owner, who ticks the clock that all of them share. Each comes stopped. Durations are seconds.
class Tween {
public:
  template <class T>
  using ValueCallback = typename ValueTween<T>::ValueCallback;

  // The standard updaters are registered once for the whole program, with the first factory.
  Tween();
  ~Tween();
  Tween(const Tween&) = delete;
  Tween& operator=(const Tween&) = delete;

  ::Ticker& Ticker() const { return *_ticker; }
  void StopAll() { _ticker->DeregisterAll(); }

  template <class T>
  TweenPtr To(const T& fromValue, const T& toValue, float duration, ValueCallback<T> onUpdate) {
    return std::make_shared<ValueTween<T>>(_ticker, fromValue, toValue, duration, std::move(onUpdate));
  }
  template <class T>
  TweenPtr By(const T& fromValue, const T& offsetValue, float duration, ValueCallback<T> onUpdate) {
    // The addition is left to the type's updater, so T needs no operator of its own here.
    T toValue = ValueUpdater<T>::GetUpdater().Offset(fromValue, offsetValue);
    return To(fromValue, toValue, duration, std::move(onUpdate));
  }
  // Tells the position itself.
  TweenPtr Tick(float duration, ValueCallback<float> onUpdate) { return To(0.0f, 1.0f, duration, std::move(onUpdate)); }
  // Only takes its time.
  TweenPtr Wait(float duration) { return Tick(duration, {}); }
  template <class T>
  std::shared_ptr<ChainTween<T>> Chain(const T& fromValue, ValueCallback<T> onUpdate) {
    return std::make_shared<ChainTween<T>>(_ticker, fromValue, std::move(onUpdate));
  }
  TweenPtr Serial(std::vector<TweenPtr> tweens) { return std::make_shared<SerialTween>(_ticker, std::move(tweens)); }
  TweenPtr Parallel(std::vector<TweenPtr> tweens) {
    return std::make_shared<ParallelTween>(_ticker, std::move(tweens));
  }

private:
  // Shared rather than owned outright, so that a tween kept past the factory still has a clock.
  std::shared_ptr<::Ticker> _ticker = std::make_shared<::Ticker>();
};

}  // namespace ScriptEngine
