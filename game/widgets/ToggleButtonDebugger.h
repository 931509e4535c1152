/*
 * Binds ButtonDebugger to ToggleButton and its states; the template does the work.
 */
#pragma once
#include "game/widgets/ButtonDebugger.h"
#include "game/widgets/ToggleButton.h"

class ToggleButtonDebugger : public ButtonDebugger<ToggleButton, ToggleButtonState> {
public:
  FIELDS_ON(ButtonDebugger)
};
