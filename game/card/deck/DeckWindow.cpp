#include "game/card/deck/DeckWindow.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckScreen.h"
#include "game/card/list/CardNavigation.h"
#include "game/core/define/Deck.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"

REGISTER(DeckWindow);

void DeckWindow::OnInitialization() {
  SetReturn();
  DeckController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  DeckController()->GetDeckListWithUpdate({CorvaneServer::DeckKind::Default});
}

void DeckWindow::OnShow() {
  GetScreen<DeckScreen>()->Show();
  CardNavigation::ShowEdge(Define::WindowTitle::Deck, Define::GuidePass::Deck);
}

void DeckWindow::Return() {
  if (!DeckData()->EditData.HasEdited.Value()) return CardNavigation::ReturnToHub();
  Common::PopUp().Select(Define::Deck::UnsavedText, {*this, [] { CardNavigation::ReturnToHub(); }}).Show();
}
