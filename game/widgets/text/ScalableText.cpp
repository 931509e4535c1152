/*
 * Tints the text and swings its scale once around 1 while a timer runs, then puts colour and scale
 * back. Both count animations set their colour and share one scale animation, which differs only
 * in its sign. Initialization has to come first, since it finds the text and its normal colour.
 */
#include "game/widgets/text/ScalableText.h"

#include "engine/text/TextGraphic.h"
#include "game/widgets/gauge/FrameTimer.h"

namespace Corvane::Framework {

void ScalableText::Initialization() {
  if (Initialized) return;
  _text = SceneObject()->Get<engine::TextGraphic>();
  // Taken once, before a pulse tints the text; the guard above keeps a later call from storing a
  // tint as the default.
  _defaultColor = _text->Color();
  ComponentUiBase::Initialization();
}

void ScalableText::PlayCountUpAnimation() {
  _text->SetColor(_increaseColor);
  PlayTextScaleAnimation(true);
}

void ScalableText::PlayCountDownAnimation() {
  _text->SetColor(_decreaseColor);
  PlayTextScaleAnimation(false);
}

void ScalableText::PlayTextScaleAnimation(bool isCountUp) {
  auto ease = EasingUtility::GetEasingFunc(_scaleEasingKind);
  float height = isCountUp ? _scale : -_scale;
  _animationDisposable.Subscribe(
      FrameTimer(_scaleTime, [this] { return Speed; }), *this,
      [=, this](float timer) {
        // The easing works in seconds, so its result is divided by the duration to get a share of
        // one full sine wave.
        float turn = ease(0, _scaleTime, timer / _scaleTime) / _scaleTime;
        // With a height of 0.15 the scale is 1.15 at a quarter turn, 1 at half and 0.85 at three
        // quarters; counting down mirrors this.
        float scale = 1 + height * std::sin(2 * engine::Pi * turn);
        Transform()->SetLocalScale({scale, scale, 1});
      },
      {},
      [this] {
        _text->SetColor(_defaultColor);
        Transform()->SetLocalScale({1, 1, 1});
      });
}

REGISTER(ScalableText);

}  // namespace Corvane::Framework
