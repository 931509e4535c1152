/*
 * Binds ButtonDebugger to SimpleButton and its states; the template does the work.
 */
#pragma once
#include "game/widgets/ButtonDebugger.h"
#include "game/widgets/SimpleButton.h"

class SimpleButtonDebugger : public ButtonDebugger<SimpleButton, SimpleButtonState> {
public:
  FIELDS_ON(ButtonDebugger)
};
