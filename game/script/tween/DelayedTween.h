#pragma once
#include "game/script/tween/TweenDecorator.h"

namespace ScriptEngine {

// Waits before the other begins, and again after its end.
class DelayedTween : public TweenDecorator {
public:
  DelayedTween(TweenPtr target, float delayTime, float intervalTime)
      : TweenDecorator(std::move(target)), _delayTime(std::max(delayTime, 0.0f)) {
    SetDuration(_delayTime + Target().Duration() + std::max(intervalTime, 0.0f));
  }

protected:
  void Update(float /*prevPosition*/, float nextPosition) override {
    Target().ForceTick(Duration() * nextPosition - _delayTime);
  }

private:
  float _delayTime;  // seconds
};

}  // namespace ScriptEngine
