/*
 * Opens the lottery popup once its detail has been fetched and its period checked, and hides the
 * window together with the popup. A failed call or a lottery outside its period hides the window
 * without opening the popup.
 */
#include "game/services/lottery/LotteryPopupScreen.h"

#include "game/core/TimeUtility.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Campaigns.h"
#include "game/services/lottery/LotteryController.h"
#include "game/services/lottery/LotteryPopup.h"

REGISTER(LotteryPopupScreen);

void LotteryPopupScreen::OnInitialization() {
  Make(LotteryPopup);
  // Subscribed after Make, so that it listens to the popup and not to the template.
  LotteryPopup->HideObservable().Subscribe(*this, [this] { RootWindow->Hide(); });
  SetIsReady(true);
}

void LotteryPopupScreen::OnShow() {
  RootWindow->GetController<LotteryController>()
      ->GetLotteryDetail()
      .OnFailed(*this, [this] { RootWindow->Hide(); })
      .Subscribe(*this, [this](const auto& detail) {
        if (!IsBetween(*detail)) return RootWindow->Hide();
        Common::PopUp().Custom(LotteryPopup).SetData(*detail).Show();
      });
}

bool LotteryPopupScreen::IsBetween(const CorvaneServer::LotteryDetailResponse& response) {
  // A lottery with a date that cannot be parsed counts as not running.
  auto start = engine::DateTime::Parse(response.StartDateTime), end = engine::DateTime::Parse(response.EndDateTime);
  return start && end && TimeUtility::IsBetween(Common::Data().Now(), *start, *end);
}
