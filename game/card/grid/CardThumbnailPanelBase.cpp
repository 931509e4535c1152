/*
 * Joins a card grid to its sort and card filters and runs the chain at each Show.
 */
#include "game/card/grid/CardThumbnailPanelBase.h"

#include "game/card/filter/CardFilter.h"
#include "game/card/filter/SortFilter.h"
#include "game/card/grid/CardThumbnailGridScrollerBase.h"
#include "game/core/define/PlayerPrefs.h"

void CardThumbnailPanelBase::Initialization() {
  if (Initialized) return;
  // The grid goes before the base call, which leads to OnInitialization, where a subclass adds
  // filters to it.
  SetParentAndRootAndInitializationUis(*this, {CardGrid});
  SimplePanel::Initialization();
}

void CardThumbnailPanelBase::Show() {
  SimplePanel::Show();
  CardGrid->Show();
  CardGrid->ApplyAllFilter();
}

void CardThumbnailPanelBase::InitializeAllFilters(Define::PlayerPrefs::Sort::CardSortKind sortKind) {
  // Set ahead of the filter's initialisation, so that the kind is known by then.
  _sortFilter->SortKind = sortKind;
  SetParentAndRootAndInitializationUis(*this, {_sortFilter, _cardFilter});
  CardGrid->AddFilter(_sortFilter);
  CardGrid->AddFilter(_cardFilter);
}
