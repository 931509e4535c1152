/*
 * Lasts as long as its longest tween and hands each of them the same time in seconds, whatever its
 * own length.
 */
#include "game/script/tween/ParallelTween.h"

#include <algorithm>

namespace ScriptEngine {

ParallelTween::ParallelTween(std::shared_ptr<::Ticker> ticker, std::vector<TweenPtr> tweens)
    : TweenGroup(std::move(ticker), std::move(tweens)) {
  ParallelTween::Initialize();
}

void ParallelTween::Initialize() {
  float duration = 0;
  for (const TweenPtr& tween : Tweens()) duration = std::max(duration, tween->Duration());
  SetDuration(duration);
}

void ParallelTween::Update(float /*prevPosition*/, float nextPosition) {
  // Works on a copy, so that a listener may add a tween meanwhile.
  for (const TweenPtr& tween : std::vector(Tweens())) tween->ForceTick(nextPosition * Duration());
}

}  // namespace ScriptEngine
