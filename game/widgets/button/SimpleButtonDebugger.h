/*
 * Binds the shared button debugger to SimpleButton and its state type.
 */
#pragma once
#include "game/widgets/button/ButtonDebugger.h"
#include "game/widgets/button/SimpleButton.h"

class SimpleButtonDebugger : public ButtonDebugger<SimpleButton, SimpleButtonState> {
public:
  FIELDS_ON(ButtonDebugger)
};
