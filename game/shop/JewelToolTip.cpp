/*
 * Wraps an updated jewel record in the data type that JewelToolTipComponent casts back to, and
 * passes it to the tooltip's base.
 */
#include "game/shop/JewelToolTip.h"

#include "game/net/records/CommonResponse.h"
#include "game/shop/JewelToolTipComponent.h"

REGISTER(JewelToolTip);

void JewelToolTip::SetData(const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel) {
  if (!jewel->IsUpdate) return;
  auto data = std::make_shared<JewelToolTipComponent::JewelToolTipData>();
  data->JewelData = jewel;
  SetToolTipData(std::move(data));
}
