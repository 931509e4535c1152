#pragma once
#include "game/framework/popup/PopUp.h"

// Each of its three buttons only closes it.
class AutoSkillSettingPopup : public PopUp {
public:
  engine::Ref<SimpleButton> OkButton, CancelButton;

  void OnInitialization() override;

private:
  engine::Ref<SimpleButton> _closeButton;
  FIELDS_ON(PopUp, _closeButton, OkButton, CancelButton)
};
