#pragma once
#include "game/framework/component/ComponentUiBase.h"

namespace Corvane::Framework {

// One notice. Its clip brings it in and out and calls FinishAnimationCallBack at its end.
class Toast : public ComponentUiBase {
public:
  void Initialization() override;
  void Play(const std::string& titleText, const std::string& text, engine::Callback callBack = {});
  void FinishAnimationCallBack();
  void Pause();
  void ResetSpeed();

private:
  void SetSpeed(float speed);

  engine::Ref<engine::Label> _toastTitleText;  // not on every toast
  engine::Ref<engine::Label> _toastText;
  engine::Ref<engine::ClipPlayer> _animation;
  engine::Callback _callBack;
  FIELDS_ON(ComponentUiBase, _toastTitleText, _toastText, _animation, METHOD(FinishAnimationCallBack))
};

}  // namespace Corvane::Framework
