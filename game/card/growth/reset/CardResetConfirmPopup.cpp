/*
 * Shows what a card reset would give back and until when it can be done, and carries it out on a
 * click. SetData must come before the click, since Execute takes the deadline and the card id from
 * the record kept there. Once clicked, the button stays locked, and the popup hides whether the
 * deadline has passed or the request has ended.
 */
#include "game/card/growth/reset/CardResetConfirmPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/reset/CardResetPanel.h"
#include "game/card/parts/DeadlineText.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(CardResetConfirmPopup);

void CardResetConfirmPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_executeButton, _resultItemPanel});
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Execute(); });
}

void CardResetConfirmPopup::OnShow() {
  _resultItemPanel->Show();
  // Execute locks the button and does not unlock it, so each showing has to.
  _executeButton->SetInteractable(true);
}

void CardResetConfirmPopup::OnHide() { _resultItemPanel->Hide(); }

CardResetConfirmPopup& CardResetConfirmPopup::SetData(
    const engine::Rec<CorvaneServer::CardConfirmResetResponse>& data,
    const engine::Rec<CorvaneServer::CardResetCardResponse>& baseCard) {
  _baseCardData = baseCard;
  _resultItemPanel->SetMoukoList(ToMoukoList(data->ReturnItemList));
  _deadLineText->SetText(DeadlineText::Format(baseCard->ResetEndDateTime));
  return *this;
}

void CardResetConfirmPopup::Execute() {
  CardController& controller = *CardHost::Controller(RootWindow);
  _executeButton->SetInteractable(false);
  // The deadline can pass while the popup is open, so it is checked again just before the request.
  if (CardResetPanel::RefuseWhenExpired(_baseCardData, controller)) return Hide();
  controller.Reset(_baseCardData->UserCardId).Finally(*this, [this] { Hide(); });
}
