/*
 * SetFade stores the settings and Play runs one way between the two alphas, then turns round and
 * calls itself while _isLoop holds. SetAlpha hands each step to all texts in _components, which
 * keeps them level.
 */
#include "game/widgets/picture/TextAlphaFader.h"

#include "engine/text/TextGraphic.h"
#include "game/core/EasingUtility.h"
#include "game/core/ObservableUtility.h"

void TextAlphaFader::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  Stop();
}

void TextAlphaFader::Close() {
  _disposable.Clear();
  ComponentUiBase::Close();
}

TextAlphaFader& TextAlphaFader::SetFade(bool isLoop, bool isFadein, float animationTime, float startAlpha,
                                        float endAlpha) {
  _isLoop = isLoop;
  _isFadeIn = isFadein;
  _animationTime = animationTime;
  _startAlpha = startAlpha;
  _endAlpha = endAlpha;
  return *this;
}

void TextAlphaFader::Play() {
  float from = _isFadeIn ? _startAlpha : _endAlpha;
  float to = _isFadeIn ? _endAlpha : _startAlpha;
  _disposable.Subscribe(
      ObservableUtility::StopWatch(_animationTime), *this,
      [=, this](float elapsed) { SetAlpha(EasingUtility::EaseInOutQuad(from, to, elapsed / _animationTime)); }, {},
      [=, this] {
        // Sets the exact end, wherever the last step of the curve fell.
        SetAlpha(to);
        if (!_isLoop) return;
        // The turn is kept in the field, so a Play after Stop goes on in the direction reached,
        // unless SetFade sets it anew.
        _isFadeIn = !_isFadeIn;
        Play();
      });
}

void TextAlphaFader::Stop() {
  _disposable.Clear();
  SetAlpha(1);
}

void TextAlphaFader::SetAlpha(float alpha) {
  for (auto& text : _components) text->SetAlpha(alpha);
}

REGISTER(TextAlphaFader);
