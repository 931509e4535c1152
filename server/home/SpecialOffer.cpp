// Home points new players to the set that the shop has for their first days.
#include "game/core/define/Transition.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Players.h"

namespace server {

namespace {

constexpr engine::TimeSpan StartOfferLife{7, 0, 0, 0};

void OfferStartSet(Call& call, HomeButtonsResponse& buttons) {
  engine::DateTime end = call.Mine<Account>().StartTime + StartOfferLife;
  if (call.Now >= end) return;
  CommonIconButtonResponse& icon = buttons.SpecialShop.Edit();
  icon.IconAssetName = "ui--home--offer";
  icon.EndDateTime = TimeText(end);
  CommonButtonResponse& button = icon.CommonButtonResponse.Edit();
  button.TransitionCode = Define::TransitionCode::Root::Shop;
  int days = (end - call.Now).Days();
  button.BannerText = days > 0 ? call.Catalogue.Text("offer.days", {days}) : call.Catalogue.Text("offer.soon");
}
// Early, so that the shop has the last word.
const OnHomeButtons offerButton(OfferStartSet, -1);

void LeaveOneMinuteOfOffer(Call& call) {
  call.Edit<Account>().StartTime = call.Now - StartOfferLife + engine::TimeSpan::FromMinutes(1);
}
const Situation offerEndingSituation({.Name = "offer_ending", .Base = "settled", .Build = LeaveOneMinuteOfOffer});

}  // namespace

}  // namespace server
