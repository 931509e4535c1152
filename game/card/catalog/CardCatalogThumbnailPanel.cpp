/*
 * Joins the grid with its card filter and its sort dropdown.
 */
#include "game/card/catalog/CardCatalogThumbnailPanel.h"

#include "game/card/catalog/CardCatalogThumbnailGridScroller.h"
#include "game/card/catalog/CatalogCardDropdownFilter.h"
#include "game/card/filter/CardFilter.h"

REGISTER(CardCatalogThumbnailPanel);

void CardCatalogThumbnailPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_cardGrid, _cardFilter, _catalogDropdownFilter});
  // The order of these two calls matters: the dropdown is to sort what the card filter has let
  // through.
  _cardGrid->AddFilter(_cardFilter);
  _cardGrid->AddFilter(_catalogDropdownFilter);
}

void CardCatalogThumbnailPanel::OnShow() { ShowUis({_cardGrid, _cardFilter, _catalogDropdownFilter}); }
