#pragma once
#include "game/framework/window/ScreenBase.h"

// The button that skips the opening.
class MovieScreen : public ScreenBase {
public:
  engine::Ref<engine::Button> HomeButton;

  void OnInitialization() override;

private:
  engine::Routine AskToSkip();
  FIELDS_ON(ScreenBase, HomeButton)
};
