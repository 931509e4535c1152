#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Its buttons take the controller of the cubes through its life.
class SampleBottomPanel : public SimplePanel {
public:
  engine::Ref<SimpleButton> HideButton, ShowButton, CloseButton, WaitButton, InitializeButton;

  void OnInitialization() override;
  FIELDS_ON(SimplePanel, HideButton, ShowButton, CloseButton, WaitButton, InitializeButton)
};
