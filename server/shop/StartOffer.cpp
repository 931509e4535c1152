// Home points new players to the set that the shop has for their first days.
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Players.h"
#include "server/shop/Shops.h"

namespace server {

namespace {

constexpr const char* StartShopId = "10_1";

void OfferStartSet(Call& call, HomeButtonsResponse& buttons) {
  const ShopRow& shop = call.Catalogue.Get<ShopRow>(StartShopId);
  // Returns before the first Edit, so the button stays as it was once the set is bought or its
  // days are over.
  if (!HasAnythingLeft(call, shop)) return;
  engine::DateTime end = shop.EndFor(call);
  CommonIconButtonResponse& icon = buttons.SpecialShop.Edit();
  icon.IconAssetName = "ui--home--offer";
  icon.EndDateTime = TimeText(end);
  CommonButtonResponse& button = icon.CommonButtonResponse.Edit();
  button.TransitionCode = shop.TransitionCode();
  // On the last day this is 0, and the text without a number is used.
  int days = (end - call.Now).Days();
  button.BannerText = days > 0 ? call.Catalogue.Text("offer.days", {days}) : call.Catalogue.Text("offer.soon");
}
const OnHomeButtons offerButton(OfferStartSet);

// EndFor adds StartOfferLife to the start again, so the end lands one minute after now: the offer
// still runs, and a short wait ends it.
void LeaveOneMinuteOfOffer(Call& call) {
  call.Edit<Account>().StartTime = call.Now - StartOfferLife + engine::TimeSpan::FromMinutes(1);
}
const Situation offerEndingSituation({.Name = "offer_ending", .Base = "settled", .Build = LeaveOneMinuteOfOffer});

}  // namespace

}  // namespace server
