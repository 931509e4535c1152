/*
 * Opens the popups of the gacha window and feeds them from GachaData or from the caller's
 * arguments. Odds and results each have two layouts, chosen by whether there is exactly one entry.
 * A draw passes through here twice: BeforeExecute asks and hands the ids of the button to the
 * controller on OK, and ShowResultPopup later presents what was drawn.
 */
#include "game/gacha/GachaPopupScreen.h"

#include "game/boot/AnalyticsTrackHelper.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/popup/GachaDetailPopup.h"
#include "game/gacha/popup/GachaOddsPopup.h"
#include "game/gacha/popup/GachaOddsSinglePopup.h"
#include "game/gacha/popup/GachaResultPopup.h"
#include "game/gacha/popup/GachaResultSinglePopup.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/shop/payment/PaymentAlertPopup.h"

REGISTER(GachaPopupScreen);

void GachaPopupScreen::OnInitialization() {
  _gachaData = RootWindow->GetData<GachaData>();
  Make(GachaOddsSinglePopup, GachaOddsPopup, GachaResultSinglePopup, GachaResultPopup, PaymentAlertPopup);
  Show();
}

void GachaPopupScreen::ShowDetailPopup() {
  Common::PopUp().Custom(AddCorvaneBehaviour(GachaDetailPopup, Transform())).SetDetailData().Show();
}

void GachaPopupScreen::ShowOddsPopup() {
  const auto& odds = *_gachaData->GachaOdds.Value();
  // Both popups take the whole response. An empty list would go to the other popup, but the detail
  // panel hides the odds button in that case.
  if (odds.OddsDataList.size() == 1) return Common::PopUp().Custom(GachaOddsSinglePopup).SetPopupData(odds).Show();
  Common::PopUp().Custom(GachaOddsPopup).SetPopupData(odds).Show();
}

void GachaPopupScreen::BeforeExecute(const GachaButtonRecord& buttonData, int drawCount) {
  // Captures copies, because the answer comes after this call has returned, and the panel may hold
  // other records by then. What is drawn is the button that was tapped.
  auto draw = [this, buttonData, drawCount] {
    RootWindow->GetController<GachaController>()->ExecuteGacha({buttonData->GachaKindId, buttonData->GachaMachineId,
                                                                buttonData->GachaButtonGroupId,
                                                                buttonData->GachaButtonId});
    // Counted when the draw is requested, without a look at its outcome.
    AnalyticsTrackHelper().DrawGacha(drawCount);
  };
  Common::PopUp()
      .ConsumeMoukoConfirm(_gachaData->GachaDetail.Value()->GachaTitle)
      .SetConsumeItemName("ガチャ実行")
      .SetMainString("ガチャを" + std::to_string(drawCount) + "回引きますか？")
      .SetPopupDataGacha(buttonData, {*this, draw})
      .Show();
}

void GachaPopupScreen::ShowResultPopup(const std::vector<GachaResultRecord>& results,
                                       const GachaExchangeItemRecord& ownItemExt) {
  PopUpManager& popups = Common::PopUp();
  // Any other count, even none, takes the list popup.
  if (results.size() == 1) return popups.Custom(GachaResultSinglePopup).SetData(results.front(), ownItemExt).Show();
  popups.Custom(GachaResultPopup).SetData(results, ownItemExt).Show();
}

void GachaPopupScreen::HideResultPopup() {
  // Either popup may be open, or neither, so each is asked before it is hidden.
  if (GachaResultSinglePopup->IsLive()) GachaResultSinglePopup->Hide();
  if (GachaResultPopup->IsLive()) GachaResultPopup->Hide();
}
