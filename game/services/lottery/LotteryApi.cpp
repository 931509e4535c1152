/*
 * Posts the lottery requests to the server and returns the pending call, which LotteryController
 * subscribes to or passes on.
 */
#include "game/services/lottery/LotteryApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Campaigns.h"

// Sends no request, while the other two name the lottery they mean.
ApiCall<CorvaneServer::LotteryFirstScreenResponse> LotteryApi::GetLotteryData() const {
  return Server().Post(Define::Api::LotteryAction::GetLotteryData);
}

ApiCall<CorvaneServer::LotteryDetailResponse> LotteryApi::GetLotteryDetail(
    const CorvaneServer::LotteryGetLotteryDetailRequest& request) const {
  return Server().Post(Define::Api::LotteryAction::GetLotteryDetail, request);
}

ApiCall<CorvaneServer::LotteryDrawLotteryResponse> LotteryApi::DrawLottery(
    const CorvaneServer::LotteryDrawLotteryRequest& request) const {
  return Server().Post(Define::Api::LotteryAction::DrawLottery, request);
}
