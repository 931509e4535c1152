/*
 * Picks the balance and the icon for a price by the same test, so the two agree.
 */
#include "game/core/define/Payment.h"

#include "game/core/define/Name.h"
#include "game/net/records/CommonResponse.h"

namespace Define::Payment {

int GetUserJewel(std::string_view consumeMoukoId, const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel) {
  // An id other than "1", even an empty one, gets the total.
  return consumeMoukoId == PaymentJewelMoukoId ? jewel->PaymentJewel : jewel->TotalJewel;
}

const char* GetUserJewelIcon(std::string_view consumeMoukoId) {
  return consumeMoukoId == PaymentJewelMoukoId ? Name::IconAssetName::PaymentJewel : Name::IconAssetName::Jewel;
}

}  // namespace Define::Payment
