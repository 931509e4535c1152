/*
 * Hands the header's jewel record to the tooltip, whose component writes out the amounts.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/net/records/fwd.h"

// Tells free from paid jewels.
class JewelToolTip : public ToolTipBase {
public:
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel);
  FIELDS_ON(ToolTipBase)
};
