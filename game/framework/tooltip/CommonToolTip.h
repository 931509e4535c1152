#pragma once
#include "game/framework/tooltip/ToolTipBase.h"

// A tooltip with a header and a text.
class CommonToolTip : public ToolTipBase {
public:
  void SetData(const std::string& header, const std::string& flavor);
  FIELDS_ON(ToolTipBase)
};
