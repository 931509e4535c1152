/*
 * Loads both card lists, shows the popup over them and hides the window once the popup closes.
 * _isVisited keeps a second Visit from starting while one runs.
 */
#include "game/card/storage/CardContainerWindow.h"

#include "game/card/storage/CardContainerController.h"
#include "game/card/storage/CardContainerPopup.h"
#include "game/card/storage/CardContainerPopupScreen.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"

REGISTER(CardContainerWindow);

void CardContainerWindow::SetTransitionCode(const std::optional<TransitionCode>&) {
  SetIsReady(true);
  if (!_isVisited) engine::Start(*this, Visit());
}

engine::Routine CardContainerWindow::Visit() {
  Hold visited = Hold::Flag(*this, _isVisited);
  // A failed load hides the window without the cancel signal, and no popup opens.
  if (!co_await GetController<CardContainerController>()->GetUserContainerCardList().Try()) co_return Hide();
  co_await Common::PopUp().Custom(GetScreen<CardContainerPopupScreen>()->CardContainerPopup).ShowAndWait();
  // Comes before the signal, so that the window is told to hide before its listeners act.
  Hide();
  _onCancel.Next();
}
