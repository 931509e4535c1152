#pragma once
#include "game/framework/tooltip/ToolTipBase.h"

// A tooltip with one line.
class TextToolTip : public ToolTipBase {
public:
  void SetData(const std::string& text);
  FIELDS_ON(ToolTipBase)
};
