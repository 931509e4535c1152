/*
 * Wraps the booster list as tooltip data; it goes along whole, and BoosterToolTipComponent picks
 * the running ones.
 */
#include "game/services/booster/BoosterToolTip.h"

#include "game/services/booster/BoosterToolTipComponent.h"

REGISTER(BoosterToolTip);

void BoosterToolTip::SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterListResponse>& list) {
  auto data = std::make_shared<BoosterToolTipComponent::BoosterToolTipData>();
  data->BoosterList = list->BoosterList;
  SetToolTipData(std::move(data));
}
