/*
 * Follows the selected card and offers to reset it. A new reset list and a new selection both lead
 * to ShowSelectedCard, which looks the card up and keeps its record in _resetData for the clicks.
 * An enabled click asks the server what would come back and opens the confirmation popup with the
 * answer; a disabled one tells the reason. The deadline check is static, so that the popup can
 * repeat it.
 */
#include "game/card/growth/reset/CardResetPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/reset/CardResetConfirmPopup.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardResetPanel);

namespace {

// States without a case of their own, ResetEnabled among them, give an empty text.
const char* WhyNoReset(CorvaneServer::CardResetStateKind state) {
  namespace Text = Define::Card::ResetErrorString;
  switch (state) {
    case CorvaneServer::CardResetStateKind::AlreadyReset:
      return Text::AlreadyReset;
    case CorvaneServer::CardResetStateKind::NoReturnItem:
      return Text::NoReturnItem;
    case CorvaneServer::CardResetStateKind::CardGetTimeExpired:
      return Text::CardGetTimeExpired;
    case CorvaneServer::CardResetStateKind::ResetScheduleExpired:
      return Text::ResetScheduleExpired;
    case CorvaneServer::CardResetStateKind::UnknownError:
      return Text::UnknownError;
    default:
      return "";
  }
}

}  // namespace

bool CardResetPanel::RefuseWhenExpired(const engine::Rec<CorvaneServer::CardResetCardResponse>& resetData,
                                       CardController& controller) {
  if (!DeadlineText::HasPassed(resetData->ResetEndDateTime)) return false;
  Common::PopUp().Info(WhyNoReset(CorvaneServer::CardResetStateKind::ResetScheduleExpired)).Show();
  // The panel listens to this list, so the answer redraws it with the states the server gives now.
  controller.GetResetCardList();
  return true;
}

void CardResetPanel::OnInitialization() {
  _executeButton->Initialization();
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Confirm(); });
  _executeButton->OnDisabledClickAsObservable().Subscribe(*this, [this] { Explain(); });
  _cardData = CardHost::GrowthData(RootWindow);
  // Both subscriptions are in place before the first request, so its answer finds a listener.
  _cardData->ResetCardListResponse.Subscribe(*this, [this] { ShowSelectedCard(); });
  _cardData->SelectingUserCardId.Changes().Subscribe(*this, [this] { ShowSelectedCard(); });
  CardHost::Controller(RootWindow)->GetResetCardList();
}

void CardResetPanel::ShowSelectedCard() {
  const auto& list = _cardData->ResetCardListResponse.Value()->ResetCardList;
  auto found = std::ranges::find(list, _cardData->SelectingUserCardId.Value(),
                                 [](const auto& entry) { return entry->UserCardId; });
  // A card that is not in the list clears the record and hides the container. The lines after that
  // still read the absent record, so they count on its fields giving default values.
  _resetData = found != list.end() ? *found : engine::Rec<CorvaneServer::CardResetCardResponse>();
  _container->SetActive(_resetData.Has());
  // Any state but ResetEnabled disables the button, and its clicks then go to Explain.
  _executeButton->SetInteractable(_resetData->CardResetStateKind == CorvaneServer::CardResetStateKind::ResetEnabled);
  _deadLineText->SetText(DeadlineText::Until(_resetData->ResetEndDateTime));
}

void CardResetPanel::Confirm() {
  CardController& controller = *CardHost::Controller(RootWindow);
  if (RefuseWhenExpired(_resetData, controller)) return;
  // The answer comes later, and another card may be selected by then. The callback therefore holds
  // its own reference to the record that the request was made for.
  controller.ConfirmReset(_resetData->UserCardId)
      .Holding(Hold::Button(_executeButton))
      .Subscribe(*this, [this, resetData = _resetData](const auto& answer) {
        Common::PopUp().Custom(CardPopupScreen::Of(*this).CardResetConfirmPopup).SetData(answer, resetData).Show();
      });
}

void CardResetPanel::Explain() { Common::PopUp().Info(WhyNoReset(_resetData->CardResetStateKind)).Show(); }
