#pragma once
#include "game/framework/tooltip/PointerPositionUiBase.h"

// The tooltip itself.
class ToolTipComponentBase : public PointerPositionUiBase {
public:
  // Null when the element has none.
  virtual ToolTipComponentBase& SetData(const ToolTipDataBase*) { return *this; }
  FIELDS_ON(PointerPositionUiBase)
};
