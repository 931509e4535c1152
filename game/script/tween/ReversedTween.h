/*
 * Hands its target the time that is left: at position 0.25 of a two-second tween, the target is
 * sent to 1.5 s.
 */
#pragma once
#include "game/script/tween/TweenDecorator.h"

namespace ScriptEngine {

// Plays the other backwards.
class ReversedTween : public TweenDecorator {
public:
  explicit ReversedTween(TweenPtr target) : TweenDecorator(std::move(target)) { SetDuration(Target().Duration()); }

protected:
  void Update(float /*prevPosition*/, float nextPosition) override {
    Target().ForceTick((1 - nextPosition) * Duration());
  }
};

}  // namespace ScriptEngine
