/*
 * Declares the tooltip part that takes the rune its tooltip will show.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/rune/fwd.h"

// <RuneToolTip here="1" Template="Prefab/rune/tooltip"/>
class RuneToolTip : public ToolTipBase {
public:
  void SetData(const RuneRecord& rune);
  FIELDS_ON(ToolTipBase)
};
