/*
 * Feeds two queues of notices to two toasts. Each update looks at both queues and starts the front
 * entry of one whose flag is clear. The end of the toast's clip clears the flag, so a later update
 * can start the next entry. Episodes share the upper queue and toast with missions, and warnings
 * share the lower ones with information.
 */
#include "game/framework/toast/ToastManager.h"

#include "engine/stream/Sources.h"
#include "game/core/ObservableUtility.h"
#include "game/framework/toast/Toast.h"
#include "game/framework/toast/ToastScreen.h"

REGISTER(ToastManager);

void ToastManager::OnInitialization() {
  _toastScreen->Initialization();
  engine::UpdateOf(*this).Subscribe(*this, [this] {
    PlayNext(_upperToastQueue, _isUpperToastOpen, _toastScreen->MissionToast);
    PlayNext(_underToastQueue, _isUnderToastOpen, _toastScreen->InfoToast);
  });
}

void ToastManager::PlayNext(std::deque<ToastInfo>& queue, bool& isOpen, const engine::Ref<Toast>& toast) {
  if (isOpen || queue.empty() || !Playable) return;
  ToastInfo info = std::move(queue.front());
  queue.pop_front();
  isOpen = true;
  // The reference is to one of the manager's two flags, not to a local, so it still holds when the
  // clip ends long after this call.
  auto finish = [&isOpen, callBack = info.CallBack] {
    isOpen = false;
    callBack();
  };
  toast->Play(info.TitleText, info.Text, {*this, finish});
}

void ToastManager::Mission(const std::string& titleText, const std::string& text, engine::Callback confirmCallBack) {
  _upperToastQueue.push_back({titleText, text, std::move(confirmCallBack)});
}

void ToastManager::Episode(const std::string& titleText, const std::string& text, engine::Callback confirmCallBack) {
  Mission(titleText, text, std::move(confirmCallBack));
}

void ToastManager::Info(const std::string& text, engine::Callback confirmCallBack) {
  _underToastQueue.push_back({"", text, std::move(confirmCallBack)});
}

void ToastManager::Warning(const std::string& text, engine::Callback confirmCallBack) {
  Info(text, std::move(confirmCallBack));
}

void ToastManager::Pause() {
  _toastScreen->MissionToast->Pause();
  _toastScreen->InfoToast->Pause();
}

void ToastManager::ResetSpeed() {
  _toastScreen->MissionToast->ResetSpeed();
  _toastScreen->InfoToast->ResetSpeed();
}

void ToastManager::SetTimeOut() {
  // Clears the flags only, the clips are left alone. An entry that waits then takes over the same
  // toast and replaces its callback, so the callback of an unfinished notice does not run.
  auto free = [this] { _isUpperToastOpen = _isUnderToastOpen = false; };
  ObservableUtility::StopWatch(static_cast<float>(_toastTimeOut)).Subscribe(*this, {}, {}, free);
}
