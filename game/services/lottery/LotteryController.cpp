/*
 * Makes the server calls for the lottery that LotteryData names as current. GetLotteryData stores
 * its answer in LotteryData, while the detail and the draw are returned to the caller. An answered
 * draw also refreshes the buttons of the window below.
 */
#include "game/services/lottery/LotteryController.h"

#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeWindow.h"
#include "game/services/lottery/LotteryData.h"

REGISTER(LotteryController);

void LotteryController::OnInitialization() { _lotteryData = RootWindow->GetData<LotteryData>(); }

void LotteryController::GetLotteryData() {
  _api.GetLotteryData().Subscribe(*this,
                                  [this](const auto& data) { _lotteryData->LotteryFirstScreenResponse.Set(data); });
}

ApiCall<CorvaneServer::LotteryDetailResponse> LotteryController::GetLotteryDetail() {
  // Kind and id are read at the moment of the call, so they must be set before it.
  return _api.GetLotteryDetail({_lotteryData->CurrentLotteryKind, _lotteryData->CurrentLotteryId});
}

ApiCall<CorvaneServer::LotteryDrawLotteryResponse> LotteryController::DrawLottery() {
  return _api.DrawLottery({_lotteryData->CurrentLotteryKind, _lotteryData->CurrentLotteryId}).OnAnswer(*this, [this] {
    UpdateButtonData();
  });
}

void LotteryController::UpdateButtonData() {
  // A window that is neither Other nor a HomeWindow gets no refresh.
  if (Common::Window().CurrentWindowKind() == Define::Window::WindowKind::Other) {
    GetLotteryData();
  } else if (auto home = engine::As<HomeWindow>(Common::Window().CurrentWindow())) {
    home->HomeApiController()->GetInformationForButtons();
  }
}
