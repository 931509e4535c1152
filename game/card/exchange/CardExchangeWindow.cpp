/*
 * Ties the exchange together by showing its main screen and giving its parts one shared
 * CardExchangeData. The data accessors lead to that object or to fields in it, so a value set
 * through one reaches those who subscribed through another. CompleteExchange hands over to the
 * confirmation popup, which plays the animation.
 */
#include "game/card/exchange/CardExchangeWindow.h"

#include "game/card/core/CardController.h"
#include "game/card/exchange/CardExchangeConfirmPopup.h"
#include "game/card/exchange/CardExchangeData.h"
#include "game/card/exchange/CardExchangePopupScreen.h"
#include "game/card/exchange/CardExchangeScreen.h"
#include "game/card/list/CardNavigation.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"

REGISTER(CardExchangeWindow);

void CardExchangeWindow::OnInitialization() {
  SetReturn();
  CardController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void CardExchangeWindow::OnShow() {
  GetScreen<CardExchangeScreen>()->Show();
  CardNavigation::ShowEdge(Define::WindowTitle::CardExchange, Define::GuidePass::CardExchange, false);
}

void CardExchangeWindow::Return() { CardNavigation::ReturnToHub(); }

// The :: picks the class, since the method of the same name hides it in here.
engine::Ref<CardExchangeData> CardExchangeWindow::CardExchangeData() { return GetData<::CardExchangeData>(); }

engine::Ref<CardExchangePopupScreen> CardExchangeWindow::CardExchangePopupScreen() {
  return GetScreen<::CardExchangePopupScreen>();
}

engine::Ref<ICardListData> CardExchangeWindow::CardListData() { return CardExchangeData(); }

engine::Rx<engine::Rec<CorvaneServer::CardGetExchangeInfoResponse>>& CardExchangeWindow::ConversionInfo() {
  return CardExchangeData()->ConversionInfo;
}

engine::Rx<bool>& CardExchangeWindow::IsExchangeLimit() { return CardExchangeData()->IsExchangeLimit; }

// Needs the popup screen to be initialised, since its field holds just the template until then.
void CardExchangeWindow::CompleteExchange() { CardExchangePopupScreen()->CardExchangeConfirmPopup->CompleteExecute(); }
