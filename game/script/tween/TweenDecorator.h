#pragma once
#include "game/script/tween/AbstractTween.h"

namespace ScriptEngine {

// Plays another in its own way; that one is never played itself.
class TweenDecorator : public AbstractTween {
public:
  void Reset() override {
    AbstractTween::Reset();
    _target->Reset();
  }

protected:
  explicit TweenDecorator(TweenPtr target) : AbstractTween(target->Ticker()), _target(std::move(target)) {}
  AbstractTween& Target() const { return *_target; }

private:
  TweenPtr _target;
};

}  // namespace ScriptEngine
