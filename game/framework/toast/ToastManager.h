#pragma once
#include <deque>

#include "game/framework/component/CorvaneBehaviour.h"

// Short notices, one at a time in each of two queues: missions and episodes above, information and warnings below.
class ToastManager : public CorvaneBehaviour {
public:
  // Off: no waiting toast starts. One that plays goes on.
  bool Playable = true;

  void OnInitialization() override;

  // The callback comes when the toast has gone.
  void Mission(const std::string& titleText, const std::string& text, engine::Callback confirmCallBack = {});
  void Episode(const std::string& titleText, const std::string& text, engine::Callback confirmCallBack = {});
  void Info(const std::string& text, engine::Callback confirmCallBack = {});
  void Warning(const std::string& text, engine::Callback confirmCallBack = {});

  // The toasts stand still while a transition covers them.
  void Pause();
  void ResetSpeed();
  // Frees both queues after three seconds, whatever their toasts do.
  void SetTimeOut();

private:
  struct ToastInfo {
    std::string TitleText;
    std::string Text;
    engine::Callback CallBack;
  };

  void PlayNext(std::deque<ToastInfo>& queue, bool& isOpen, const engine::Ref<Toast>& toast);

  engine::Ref<ToastScreen> _toastScreen;
  std::deque<ToastInfo> _upperToastQueue;
  std::deque<ToastInfo> _underToastQueue;
  bool _isUpperToastOpen = false;
  bool _isUnderToastOpen = false;
  int _toastTimeOut = 3;  // seconds
  FIELDS_ON(CorvaneBehaviour, _toastScreen)
};
