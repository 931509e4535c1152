/*
 * Asks in two steps whether to go on: this popup makes the offer, and confirming it opens a second
 * one that names the price. PopUp hands the negative callback to both popups and to the retire
 * button, but the action only to the second.
 */
#include "game/battle/hud/menu/BattleRetryPopUp.h"

#include "game/core/define/Mouko.h"
#include "game/core/define/Payment.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Battle.h"
#include "game/shop/JewelPanel.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BattleRetryPopUp);

void BattleRetryPopUp::OnInitialization() {
  InitializationUis({_jewelPanel, RetireButton});
  // The callback is read at the click, so the handler subscribed once here serves whatever PopUp
  // was given last.
  if (RetireButton) RetireButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(RetireCallBack); });
}

void BattleRetryPopUp::OnShow() { ShowUis({RetireButton, _jewelPanel}); }

BattleRetryPopUp& BattleRetryPopUp::PopUp(
    const engine::Rec<CorvaneServer::QuestBattleGetConfirmRetryResponse>& consumeData, const std::string& info,
    engine::Callback negativeCallBack, engine::Callback executeAction, bool isUnscaledTime) {
  // Copies the record and both callbacks, because the button is pressed long after the references
  // passed in have ended.
  auto confirm = [=, this] { ConfirmPrice(consumeData->NecessaryJewelAmount, negativeCallBack, executeAction); };
  Fill(info, {*this, confirm}, negativeCallBack, isUnscaledTime);
  RetireCallBack = negativeCallBack;
  SetHeader(_title).SetConfirmButtonText(_confirmCaption);
  return *this;
}

// Returns the derived type, so that a chain of calls can go on with this class's own methods.
BattleRetryPopUp& BattleRetryPopUp::HideCloseButton() {
  InfoPopUp::HideCloseButton();
  return *this;
}

// The offer has gone by now.
void BattleRetryPopUp::ConfirmPrice(int amount, engine::Callback negativeCallBack, engine::Callback executeAction) {
  Common::PopUp()
      .ConsumeMoukoConfirm("リトライ確認")
      .SetConsumeItemName("リトライ")
      .SetMainString("リトライしますか?")
      .SetPopupData(Define::Mouko::Kind::Jewel, Define::Payment::FreeAndPaymentJewelMoukoId, amount, executeAction,
                    negativeCallBack, true)
      .Show();
}
