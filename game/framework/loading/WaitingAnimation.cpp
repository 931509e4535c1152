/*
 * Switches a component on and off together with its animated part. Animation and label are
 * optional: without them the component still shows and hides, and SetText does nothing.
 */
#include "game/framework/loading/WaitingAnimation.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/text/Label.h"

REGISTER(WaitingAnimation);

void WaitingAnimation::Show() {
  ComponentUiBase::Show();
  if (!_animation || !_animRectTransform) return;
  _animRectTransform->SceneObject()->SetActive(true);
  _animation->Play();
}

void WaitingAnimation::Hide() {
  if (_animation && _animRectTransform) {
    _animRectTransform->SceneObject()->SetActive(false);
    _animation->Stop();
  }
  ComponentUiBase::Hide();
}

WaitingAnimation& WaitingAnimation::SetText(const std::string& text) {
  if (_text) _text->SetText(text);
  return *this;
}
