/*
 * StartFade does the work for bounces and single fades alike: it runs one way with a stopwatch,
 * and at its end either calls back or turns _isFadeIn round and starts itself again. ChangeAlpha
 * is where the graphic gets its colour, made of the kept _color and the alpha of the moment. The
 * stopwatch lives in _tweenDisposable, which StopFade and Close clear.
 */
#include "game/widgets/picture/GraphicAlphaFader.h"

#include "engine/math/Numbers.h"
#include "engine/ui/Graphic.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"

void GraphicAlphaFader::Initialization() {
  if (Initialized) return;
  AnimationUiBase::Initialization();
  // Must be read before the first ChangeAlpha, which paints the graphic with _color.
  _color = Graphic().Color();
  ChangeAlpha(static_cast<float>(_startAlpha));
}

void GraphicAlphaFader::Close() {
  _tweenDisposable.Clear();
  AnimationUiBase::Close();
}

engine::Graphic& GraphicAlphaFader::Graphic() {
  if (!_graphic) _graphic = SceneObject()->Get<engine::Graphic>();
  return *_graphic;
}

GraphicAlphaFader& GraphicAlphaFader::SetAnimationTime(float seconds) {
  _animationTime = seconds;
  return *this;
}

GraphicAlphaFader& GraphicAlphaFader::SetBounceLoop(bool isBounceLoop) {
  _isBounceLoop = isBounceLoop;
  return *this;
}

GraphicAlphaFader& GraphicAlphaFader::SetColor(engine::Color color) {
  // Only stored; it shows with the next ChangeAlpha.
  _color = color;
  return *this;
}

GraphicAlphaFader& GraphicAlphaFader::ChangeAlpha(float alpha) {
  Graphic().SetColor(_color.WithAlpha(alpha));
  return *this;
}

void GraphicAlphaFader::SetFadeBounce(bool isEnabled, int startAlpha, float minAlpha, float maxAlpha) {
  _startAlpha = startAlpha;
  // The first way of a bounce therefore goes down, from maxAlpha to minAlpha.
  _isFadeIn = false;
  _isBounceLoop = isEnabled;
  // Stays only when the bounce is switched off; otherwise StartFade sets maxAlpha right after it.
  ChangeAlpha(static_cast<float>(startAlpha));
  if (isEnabled) StartFade(minAlpha, maxAlpha);
}

void GraphicAlphaFader::StartFade(float minAlpha, float maxAlpha, engine::Callback callback) {
  float from = _isFadeIn ? minAlpha : maxAlpha;
  float to = _isFadeIn ? maxAlpha : minAlpha;
  ChangeAlpha(from);
  _tweenDisposable.Subscribe(
      ObservableUtility::StopWatch(_animationTime), *this,
      [=, this](float elapsed) {
        // From 1 to 0 in 0.8 s, 0.4 s gives a share of 0.5, which the curve makes 0.75, so the
        // alpha is 0.25.
        ChangeAlpha(EasingUtility::EaseOutQuad(from, to, engine::Clamp(elapsed / _animationTime, 0, 1)));
      },
      {},
      [=, this] {
        ChangeAlpha(to);
        // Read when the way ends, not when it starts, so a change of SetBounceLoop takes effect
        // here.
        if (!_isBounceLoop) return callback();
        _isFadeIn = !_isFadeIn;
        StartFade(minAlpha, maxAlpha);
      });
}

GraphicAlphaFader& GraphicAlphaFader::PlayFade(bool isFadeIn, float startAlpha, float endAlpha,
                                               engine::Callback callback) {
  _isFadeIn = isFadeIn;
  StartFade(startAlpha, endAlpha, std::move(callback));
  return *this;
}

GraphicAlphaFader& GraphicAlphaFader::StopFade(float alpha) {
  _tweenDisposable.Clear();
  return ChangeAlpha(alpha);
}

void GraphicAlphaFader::ShowAnimation(float time, engine::Callback callback) {
  Show();
  _animationTime = time;
  _isBounceLoop = false;
  _startAlpha = 0;
  PlayFade(true, 0, 1);
  // The callback hangs on a timer of its own, so StopFade, which clears only the tween, does not
  // hold it back.
  engine::Timer(time).Subscribe(*this, [callback] { callback(); });
}

REGISTER(GraphicAlphaFader);
