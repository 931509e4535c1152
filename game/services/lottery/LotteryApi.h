/*
 * Declares the server calls of the lottery: the first screen, the detail of one lottery, and a
 * draw from it.
 */
#pragma once
#include "game/net/ApiBase.h"

class LotteryApi : public ApiBase {
public:
  ApiCall<CorvaneServer::LotteryFirstScreenResponse> GetLotteryData() const;
  ApiCall<CorvaneServer::LotteryDetailResponse> GetLotteryDetail(
      const CorvaneServer::LotteryGetLotteryDetailRequest& request) const;
  ApiCall<CorvaneServer::LotteryDrawLotteryResponse> DrawLottery(
      const CorvaneServer::LotteryDrawLotteryRequest& request) const;
};
