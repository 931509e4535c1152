/*
 * Sets the texts of one notice, shows it and starts its clip; the end of the clip runs the stored
 * callback. Pausing sets the speed of the clip's states to 0.
 */
#include "game/framework/toast/Toast.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/text/Label.h"

namespace Corvane::Framework {

REGISTER(Toast);

void Toast::Initialization() {
  if (Initialized) return;
  ComponentUiBase::Initialization();
  SceneObject()->SetActive(false);
}

void Toast::Play(const std::string& titleText, const std::string& text, engine::Callback callBack) {
  if (_toastTitleText) _toastTitleText->SetText(titleText);
  _toastText->SetText(text);
  _callBack = std::move(callBack);
  Show();
  // After ToastManager::SetTimeOut a toast can be played again before its clip has ended, so the
  // old run is stopped first.
  _animation->Stop();
  _animation->Play();
}

void Toast::FinishAnimationCallBack() { _callBack(); }
void Toast::Pause() { SetSpeed(0); }
void Toast::ResetSpeed() { SetSpeed(1); }

void Toast::SetSpeed(float speed) {
  for (auto& tag : _animation->Tags()) _animation->State(tag)->SetSpeed(speed);
}

}  // namespace Corvane::Framework
