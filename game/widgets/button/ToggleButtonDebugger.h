/*
 * Binds the button debugger template to ToggleButton and its states, adding nothing.
 */
#pragma once
#include "game/widgets/button/ButtonDebugger.h"
#include "game/widgets/button/ToggleButton.h"

class ToggleButtonDebugger : public ButtonDebugger<ToggleButton, ToggleButtonState> {
public:
  FIELDS_ON(ButtonDebugger)
};
