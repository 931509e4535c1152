/*
 * Loads the default decks when the window starts and counts as ready once the controller does.
 * Leaving goes through the controller, which gets the way out as a callback.
 */
#include "game/card/deck/DeckWindow.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckScreen.h"
#include "game/card/list/CardNavigation.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"

REGISTER(DeckWindow);

void DeckWindow::OnInitialization() {
  SetReturn();
  // Subscribed before the request below, so that the controller's answer cannot be missed.
  DeckController()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  DeckController()->GetDeckListWithUpdate({CorvaneServer::DeckKind::Default});
}

void DeckWindow::OnShow() {
  GetScreen<DeckScreen>()->Show();
  CardNavigation::ShowEdge(Define::WindowTitle::Deck, Define::GuidePass::Deck);
}

void DeckWindow::Return() {
  ConfirmLeaving({*this, [] { CardNavigation::ReturnToHub(); }});
}

void DeckWindow::ConfirmLeaving(engine::Callback leave) { DeckController()->ConfirmLoss(std::move(leave)); }
