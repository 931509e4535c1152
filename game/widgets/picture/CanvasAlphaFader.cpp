/*
 * Blinks a canvas group by a chain of half cycles: each one tweens the alpha, and its end turns
 * the direction and starts the next while fading is enabled.
 */
#include "game/widgets/picture/CanvasAlphaFader.h"

#include "engine/ui/Canvas.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"

void CanvasAlphaFader::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  CanvasGroup().SetAlpha(static_cast<float>(_startAlpha));
}

// Looked up on first use, so SetFadeEnabled works before Initialization too.
engine::CanvasGroup& CanvasAlphaFader::CanvasGroup() {
  if (!_canvasGroup) _canvasGroup = SceneObject()->Get<engine::CanvasGroup>();
  return *_canvasGroup;
}

void CanvasAlphaFader::SetFadeEnabled(bool isEnabled, int startAlpha) {
  _isFadeEnabled = isEnabled;
  _startAlpha = startAlpha;
  CanvasGroup().SetAlpha(static_cast<float>(startAlpha));
  // Each start goes from full to weak. A half cycle still running isn't disturbed, as it has its
  // own copies of from and to.
  _isFadeIn = false;
  if (isEnabled) PlayHalfCycle();
}

void CanvasAlphaFader::PlayHalfCycle() {
  float from = _isFadeIn ? WeakAlpha : FullAlpha;
  float to = _isFadeIn ? FullAlpha : WeakAlpha;
  CanvasGroup().SetAlpha(from);
  _tweenDisposable.Subscribe(
      ObservableUtility::StopWatch(_animationTime), *this,
      [=, this](float elapsed) {
        // Halfway, at 0.4 of 0.8 seconds, the alpha is 0.8, the middle of 1 and 0.6.
        CanvasGroup().SetAlpha(EasingUtility::EaseInOutQuad(from, to, elapsed / _animationTime));
      },
      {}, [this] { FinishHalfCycle(); });
}

void CanvasAlphaFader::FinishHalfCycle() {
  _isFadeIn = !_isFadeIn;
  // The flag is looked at only here, which is why switching off takes effect at the end of a half
  // cycle.
  if (_isFadeEnabled) {
    PlayHalfCycle();
  } else {
    CanvasGroup().SetAlpha(0);
  }
}

REGISTER(CanvasAlphaFader);
