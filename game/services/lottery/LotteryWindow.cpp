/*
 * Takes the lottery to show from a transition code and keeps it in LotteryData. SetTransitionCode
 * must run before OnShow, which looks at what the last code held and either shows the popup screen
 * or hides the window.
 */
#include "game/services/lottery/LotteryWindow.h"

#include "engine/math/Numbers.h"
#include "game/services/lottery/LotteryController.h"
#include "game/services/lottery/LotteryData.h"
#include "game/services/lottery/LotteryPopupScreen.h"

REGISTER(LotteryWindow);

void LotteryWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // No code, or one with fewer than two parameters, names no lottery and leaves LotteryData as it
  // was.
  _namesLottery = code && code->Params.size() >= 2;
  if (!_namesLottery) return;
  if (auto kind = engine::ParseInt(code->Params[0])) {
    LotteryData()->CurrentLotteryKind = *kind;
    LotteryData()->CurrentLotteryId = code->Params[1];
  }
}

void LotteryWindow::OnShow() { _namesLottery ? LotteryPopupScreen()->Show() : Hide(); }

engine::Ref<::LotteryData> LotteryWindow::LotteryData() { return GetData<::LotteryData>(); }
engine::Ref<::LotteryController> LotteryWindow::LotteryController() { return GetController<::LotteryController>(); }
engine::Ref<::LotteryPopupScreen> LotteryWindow::LotteryPopupScreen() { return GetScreen<::LotteryPopupScreen>(); }
