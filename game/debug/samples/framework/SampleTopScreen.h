#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

// Its buttons play the animation of the bottom screen's panel.
class SampleTopScreen : public ScreenBase {
public:
  engine::Ref<SimpleButton> HideButton, ShowButton, PauseButton, ResumeButton;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, HideButton, ShowButton, PauseButton, ResumeButton)
};
