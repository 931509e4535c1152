#pragma once
#include "game/framework/window/ScreenBase.h"

// Holds all that appears beside the pointer.
class ToolTipScreen : public ScreenBase {
public:
  FIELDS_ON(ScreenBase)
};
