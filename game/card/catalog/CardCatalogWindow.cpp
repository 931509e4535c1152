/*
 * Ties the catalog screen to its window. Readiness comes up from the screen, each showing sets the
 * catalog's title and guide, and the way back leads to the hub.
 */
#include "game/card/catalog/CardCatalogWindow.h"

#include "game/card/catalog/CardCatalogScreen.h"
#include "game/card/list/CardNavigation.h"
#include "game/core/define/Path.h"
#include "game/core/define/Window.h"

REGISTER(CardCatalogWindow);

void CardCatalogWindow::OnInitialization() {
  SetReturn();
  GetScreen<CardCatalogScreen>()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void CardCatalogWindow::OnShow() {
  CardNavigation::ShowEdge(Define::WindowTitle::CardCatalog, Define::GuidePass::CardCatalog, false);
}

void CardCatalogWindow::Return() { CardNavigation::ReturnToHub(); }
