/*
 * Passes the player's booster list on to the tooltip as its data.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/net/records/fwd.h"

// Lists the running boosters.
class BoosterToolTip : public ToolTipBase {
public:
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterListResponse>& list);
  FIELDS_ON(ToolTipBase)
};
