#pragma once
#include "game/script/tween/AbstractTween.h"
#include "game/script/tween/ValueUpdater.h"

namespace ScriptEngine {

// Tells each new value on the way from one to another. The first one comes with the first step, not when it begins.
template <class T>
class ValueTween : public AbstractTween {
public:
  using ValueCallback = engine::CallbackOf<const T&>;

  ValueTween(std::shared_ptr<::Ticker> ticker, T fromValue, T toValue, float duration, ValueCallback onUpdate)
      : AbstractTween(std::move(ticker)),
        _updater(ValueUpdater<T>::GetUpdater()),
        _onUpdate(std::move(onUpdate)),
        _fromValue(std::move(fromValue)),
        _toValue(std::move(toValue)) {
    SetDuration(duration);
  }

protected:
  void Update(float /*prevPosition*/, float nextPosition) override {
    if (_onUpdate) _onUpdate(_updater.Update(_fromValue, _toValue, nextPosition));
  }

private:
  ValueUpdater<T> _updater;
  ValueCallback _onUpdate;
  T _fromValue;
  T _toValue;
};

}  // namespace ScriptEngine
