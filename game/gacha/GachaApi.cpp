#include "game/gacha/GachaApi.h"

#include "game/core/define/Api.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/net/Server.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Shops.h"

namespace GachaAction = Define::Api::GachaAction;

namespace {

// What is read behind a popup, such as that of the results, neither shows nor keeps touches from it.
::Server& Reader() {
  bool isBehind = Common::PopUp().IsOpen();
  return Common::Server().SetForceInteraction(isBehind).SetForceHideConnectingUi(isBehind);
}

}  // namespace

ApiCall<CorvaneServer::GachaGetGachaBannerListResponse> GachaApi::GetGachaBannerList() const {
  return Reader().Post(GachaAction::GetGachaBannerList);
}

ApiCall<CorvaneServer::GachaGetGachaDetailResponse> GachaApi::GetGachaDetail(
    const CorvaneServer::GachaGetGachaDetailRequest& request) const {
  return Reader().Post(GachaAction::GetGachaDetail, request);
}

ApiCall<CorvaneServer::GachaGetGachaDescriptionHtmlResponse> GachaApi::GetGachaDescriptionHtml(
    const CorvaneServer::GachaGetGachaDescriptionHtmlRequest& request) const {
  return Reader().Post(GachaAction::GetGachaDescriptionHtml, request);
}

ApiCall<CorvaneServer::GachaGetGachaOddsResponse> GachaApi::GetGachaOdds(
    const CorvaneServer::GachaGetGachaOddsRequest& request) const {
  return Reader().Post(GachaAction::GetGachaOdds, request);
}

ApiCall<CorvaneServer::GachaExecuteGachaResponse> GachaApi::ExecuteGacha(
    const CorvaneServer::GachaExecuteGachaRequest& request) const {
  Common::Toast().Playable = false;
  return Server().Post(GachaAction::ExecuteGacha, request);
}

ApiCall<> GachaApi::ExecutePaymentGacha(const CorvaneServer::PaymentExecuteRequest& request) const {
  Common::Toast().Playable = false;
  return Server().Post(GachaAction::ExecutePaymentGacha, request);
}
