#include "game/script/tween/SerialTween.h"

namespace ScriptEngine {

SerialTween::SerialTween(std::shared_ptr<::Ticker> ticker, std::vector<TweenPtr> tweens)
    : TweenGroup(std::move(ticker), std::move(tweens)) {
  SerialTween::Initialize();
}

void SerialTween::Initialize() {
  float duration = 0;
  for (const TweenPtr& tween : Tweens()) duration += tween->Duration();
  SetDuration(duration);
}

// Ticks every tween that the step touches, so that those it passes over reach their end, or backwards their start.
void SerialTween::Update(float prevPosition, float nextPosition) {
  float from = Duration() * prevPosition, to = Duration() * nextPosition;
  std::vector<TweenPtr> tweens = Tweens();
  if (to >= from) {
    float start = 0;
    for (TweenPtr& tween : tweens) {
      float end = start + tween->Duration();
      if (to >= start && from <= end) tween->ForceTick(to - start);
      start = end;
    }
  } else {
    float end = Duration();
    for (auto tween = tweens.rbegin(); tween != tweens.rend(); ++tween) {
      float start = end - (*tween)->Duration();
      if (to <= end && from >= start) (*tween)->ForceTick(to - start);
      end = start;
    }
  }
}

}  // namespace ScriptEngine
