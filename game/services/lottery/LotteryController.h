#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/lottery/LotteryApi.h"

class LotteryData;

class LotteryController : public ControllerBase {
public:
  void OnInitialization() override;
  void GetLotteryData();
  // Both of the current lottery.
  ApiCall<CorvaneServer::LotteryDetailResponse> GetLotteryDetail();
  ApiCall<CorvaneServer::LotteryDrawLotteryResponse> DrawLottery();

private:
  // Those of the window below, which count the tickets.
  void UpdateButtonData();

  LotteryApi _api;
  engine::Ref<LotteryData> _lotteryData;
  FIELDS_ON(ControllerBase)
};
