/*
 * Declares the calls with which the gacha screens read their banners and machines and make draws.
 * It keeps no state of its own: what a draw changes is the shared toast manager.
 */
#pragma once
#include "game/net/ApiBase.h"
#include "game/net/ApiCall.h"

class GachaApi : public ApiBase {
public:
  // The one call without a request; the controller fills those for detail, description and odds
  // from a machine's two ids.
  ApiCall<CorvaneServer::GachaGetGachaBannerListResponse> GetGachaBannerList() const;
  ApiCall<CorvaneServer::GachaGetGachaDetailResponse> GetGachaDetail(
      const CorvaneServer::GachaGetGachaDetailRequest& request) const;
  ApiCall<CorvaneServer::GachaGetGachaDescriptionHtmlResponse> GetGachaDescriptionHtml(
      const CorvaneServer::GachaGetGachaDescriptionHtmlRequest& request) const;
  ApiCall<CorvaneServer::GachaGetGachaOddsResponse> GetGachaOdds(
      const CorvaneServer::GachaGetGachaOddsRequest& request) const;
  // Both hold the toasts back, which would tell what was drawn. The caller lets them go again.
  ApiCall<CorvaneServer::GachaExecuteGachaResponse> ExecuteGacha(
      const CorvaneServer::GachaExecuteGachaRequest& request) const;
  ApiCall<> ExecutePaymentGacha(const CorvaneServer::PaymentExecuteRequest& request) const;
};
