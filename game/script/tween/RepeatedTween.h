/*
 * Stretches its duration over the rounds and maps each position back to a time within one round.
 */
#pragma once
#include <cmath>

#include "game/script/tween/TweenDecorator.h"

namespace ScriptEngine {

// Plays the other again and again. It starts once and completes each time.
class RepeatedTween : public TweenDecorator {
public:
  RepeatedTween(TweenPtr target, int repeatCount)
      : TweenDecorator(std::move(target)), _repeatCount(std::max(repeatCount, 1)) {
    SetDuration(Target().Duration() * static_cast<float>(_repeatCount));
  }

protected:
  void Update(float prevPosition, float nextPosition) override {
    float duration = Target().Duration(), count = static_cast<float>(_repeatCount);
    // fmod alone gives 0 at a round's end. With two rounds of 1 s, a step from 0.25 to 0.5 goes
    // from trunc 0 to trunc 1, so the target gets its full second.
    bool endsRound = std::trunc(count * nextPosition) > std::trunc(count * prevPosition);
    Target().ForceTick(endsRound ? duration : std::fmod(Duration() * nextPosition, duration));
  }

private:
  int _repeatCount;
};

}  // namespace ScriptEngine
