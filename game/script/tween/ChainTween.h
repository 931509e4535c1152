#pragma once
#include "game/script/tween/SerialTween.h"
#include "game/script/tween/ValueTween.h"

namespace ScriptEngine {

// A value that goes from step to step, each from where the last one ends.
template <class T>
class ChainTween : public SerialTween {
public:
  using Chain = std::shared_ptr<ChainTween>;
  using ValueCallback = typename ValueTween<T>::ValueCallback;

  ChainTween(std::shared_ptr<::Ticker> ticker, T fromValue, ValueCallback onUpdate)
      : SerialTween(std::move(ticker), {}),
        _updater(ValueUpdater<T>::GetUpdater()),
        _onUpdate(std::move(onUpdate)),
        _currentValue(std::move(fromValue)) {}

  // Seconds. The delay comes before the step, the interval after it.
  Chain To(const T& toValue, float duration, EasingFunction easeFunc = {}, float delayTime = 0,
           float intervalTime = 0) {
    TweenPtr step = std::make_shared<ValueTween<T>>(Ticker(), _currentValue, toValue, duration, _onUpdate);
    step->Ease(std::move(easeFunc));
    if (delayTime > 0 || intervalTime > 0) step = step->Delay(delayTime, intervalTime);
    _currentValue = toValue;
    AddTween(std::move(step));
    return std::static_pointer_cast<ChainTween>(shared_from_this());
  }
  Chain By(const T& offsetValue, float duration, EasingFunction easeFunc = {}, float delayTime = 0,
           float intervalTime = 0) {
    return To(_updater.Offset(_currentValue, offsetValue), duration, std::move(easeFunc), delayTime, intervalTime);
  }

private:
  ValueUpdater<T> _updater;
  ValueCallback _onUpdate;
  T _currentValue;  // where the last step ends
};

}  // namespace ScriptEngine
