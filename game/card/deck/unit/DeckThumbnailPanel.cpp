/*
 * Ties the grid to the DeckUnit sort settings; a reload takes the cards in before filtering them.
 */
#include "game/card/deck/unit/DeckThumbnailPanel.h"

#include "game/card/grid/CardThumbnailGridScrollerBase.h"

REGISTER(DeckThumbnailPanel);

void DeckThumbnailPanel::OnInitialization() { InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind::DeckUnit); }

void DeckThumbnailPanel::Reload() {
  CardGrid->LoadData();
  CardGrid->ApplyAllFilter();
}
