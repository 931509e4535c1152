/*
 * Holds the thumbnail grid and the detail panel together and decides when the screen is ready. The
 * detail panel reports it once a card stands, and the controller steps in for an empty grid.
 */
#include "game/card/catalog/CardCatalogScreen.h"

#include "game/card/catalog/CardCatalogController.h"
#include "game/card/catalog/CardCatalogData.h"
#include "game/card/catalog/CardCatalogDetailPanel.h"
#include "game/card/catalog/CardCatalogThumbnailPanel.h"
#include "game/card/detail/CardRichDetailPanel.h"
#include "game/framework/window/WindowBase.h"

REGISTER(CardCatalogScreen);

void CardCatalogScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardThumbnailPanel, _cardCatalogDetailPanel});
  _cardCatalogDetailPanel->DetailPanel()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  RootWindow->GetController<CardCatalogController>()->IsReadyAsObservable().Subscribe(*this, [this] {
    // With no card selected the detail panel has nothing to load and would not report.
    if (RootWindow->GetData<CardCatalogData>()->SelectingCardId.Value() == 0) SetIsReady(true);
  });
  Show();
}

void CardCatalogScreen::OnShow() { ShowUis({_cardThumbnailPanel, _cardCatalogDetailPanel}); }

void CardCatalogScreen::OnClose() { CloseUis({_cardThumbnailPanel, _cardCatalogDetailPanel}); }
