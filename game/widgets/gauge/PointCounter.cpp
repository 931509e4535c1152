/*
 * Each frame StartCount turns the time since its start into an eased number and sets
 * CountingValue, whose subscription writes the label. That subscription needs Initialization
 * first.
 */
#include "game/widgets/gauge/PointCounter.h"

#include "engine/app/Time.h"
#include "engine/math/Numbers.h"
#include "engine/text/TextGraphic.h"
#include "game/core/StringExtensions.h"

void PointCounter::Initialization() {
  if (Initialized) return;
  CorvaneBehaviour::Initialization();
  CountingValue.Subscribe(*this, [this](int value) { SetFormattedValue(value); });
}

void PointCounter::StartCount(int startValue, int targetValue, float time) {
  if (startValue == targetValue) return CountingValue.Set(startValue);
  float duration = time < 0 ? _countupTime : time;
  auto elapsed = [start = engine::Time::Now()] { return static_cast<float>(engine::Time::Now() - start); };
  auto ease = EasingUtility::GetEasingFunc(_easingKind);
  // Finally sets the target both when the time is up and when Skip clears the slot, so the count
  // needs no exact last frame.
  auto count = engine::EveryFrame()
                   .Select(elapsed)
                   .TakeWhile([duration](float seconds) { return seconds <= duration; })
                   .Finally([this, targetValue] { CountingValue.Set(targetValue); });
  _disposable.Subscribe(count, *this, [=, this](float seconds) {
    // From 0 to 100 in 2 seconds, half a second in, progress is 0.25 and a linear count shows 25.
    float progress = engine::Clamp(seconds / duration, 0, 1);
    CountingValue.Set(engine::ToInt(ease(static_cast<float>(startValue), static_cast<float>(targetValue), progress)));
  });
}

void PointCounter::SetFormattedValue(int value) {
  if (!_targetText) return;
  std::string number = std::to_string(value);
  // With "{0}pt", 50 becomes 50pt.
  _targetText->SetText(_formatString.empty() ? number : StringExtensions::Replace(_formatString, "{0}", number));
}

REGISTER(PointCounter);
