/*
 * Each alpha, whether from the fade or from a caller, goes through _alpha, whose subscriber writes
 * it to the image and switches the image off at 0. StartMask drives that value down with a
 * stopwatch kept in _disposable, and Skip clears it.
 */
#include "game/widgets/picture/FadeMask.h"

#include "engine/math/Numbers.h"
#include "engine/ui/Image.h"
#include "game/core/ObservableUtility.h"

void FadeMask::Initialization() {
  if (Initialized) return;
  CorvaneBehaviour::Initialization();
  _alpha.Subscribe(*this, [this](float alpha) {
    if (!_targetImage) return;
    _targetImage->SetAlpha(alpha);
    _targetImage->SetEnabled(alpha > 0);
  });
}

engine::Stream<> FadeMask::StartMask(float time) {
  engine::Subject<> finished;
  auto ease = EasingUtility::GetEasingFunc(_easingKind);
  // Puts the cover up at once, before the stopwatch first reports.
  _alpha.Set(_maskAlpha);
  _disposable.Subscribe(
      ObservableUtility::StopWatch(time < 0 ? _maskTime : time), *this,
      [=, this](float elapsed) { _alpha.Set(ease(_maskAlpha, 0, engine::Clamp(elapsed, 0, 1))); }, {},
      [=, this]() mutable {
        // Half a second of a linear fade from 0.5 only reaches 0.25; this brings the rest down to
        // 0.
        _alpha.Set(0);
        finished.Next();
      });
  return finished;
}

FadeMask& FadeMask::SetMaskAlpha(float alpha) {
  // Changes only what is shown now; the next StartMask begins at _maskAlpha again.
  _alpha.Set(alpha);
  return *this;
}

void FadeMask::Skip() { _disposable.Clear(); }

FadeMask& FadeMask::SetEasingKind(EasingUtility::EasingKind kind) {
  _easingKind = kind;
  return *this;
}

REGISTER(FadeMask);
