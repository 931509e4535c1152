/*
 * Posts the gacha requests to the server and returns each call for the caller to subscribe to. The
 * four that read data are sent with SetBehindPopUps. The two that draw go without it and switch
 * the toasts off first.
 */
#include "game/gacha/GachaApi.h"

#include "game/core/define/Api.h"
#include "game/framework/Common.h"
#include "game/framework/toast/ToastManager.h"
#include "game/net/Server.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Shops.h"

namespace GachaAction = Define::Api::GachaAction;

ApiCall<CorvaneServer::GachaGetGachaBannerListResponse> GachaApi::GetGachaBannerList() const {
  return Server().SetBehindPopUps().Post(GachaAction::GetGachaBannerList);
}

ApiCall<CorvaneServer::GachaGetGachaDetailResponse> GachaApi::GetGachaDetail(
    const CorvaneServer::GachaGetGachaDetailRequest& request) const {
  return Server().SetBehindPopUps().Post(GachaAction::GetGachaDetail, request);
}

ApiCall<CorvaneServer::GachaGetGachaDescriptionHtmlResponse> GachaApi::GetGachaDescriptionHtml(
    const CorvaneServer::GachaGetGachaDescriptionHtmlRequest& request) const {
  return Server().SetBehindPopUps().Post(GachaAction::GetGachaDescriptionHtml, request);
}

ApiCall<CorvaneServer::GachaGetGachaOddsResponse> GachaApi::GetGachaOdds(
    const CorvaneServer::GachaGetGachaOddsRequest& request) const {
  return Server().SetBehindPopUps().Post(GachaAction::GetGachaOdds, request);
}

ApiCall<CorvaneServer::GachaExecuteGachaResponse> GachaApi::ExecuteGacha(
    const CorvaneServer::GachaExecuteGachaRequest& request) const {
  // Switched off before the request goes out, so that no toast can get ahead of the result. It
  // stays off on failure too, until the caller sets it back, as GachaController does in EndDraw.
  Common::Toast().Playable = false;
  return Server().Post(GachaAction::ExecuteGacha, request);
}

ApiCall<> GachaApi::ExecutePaymentGacha(const CorvaneServer::PaymentExecuteRequest& request) const {
  // The same duty falls to the caller here, though this call brings no typed response.
  Common::Toast().Playable = false;
  return Server().Post(GachaAction::ExecutePaymentGacha, request);
}
