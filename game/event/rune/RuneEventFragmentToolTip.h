#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/net/records/fwd.h"

// How many fragments of each kind the player has. Its body is Prefab/event/rune/fragment_tooltip.
class RuneEventFragmentToolTip : public ToolTipBase {
public:
  void SetData(const engine::Rec<CorvaneServer::RuneEventItemInfoResponse>& itemInfo);

  FIELDS_ON(ToolTipBase)
};
