/*
 * Filters cards or their cells by the toggles of a popup that it creates for itself, and signals a
 * change when that popup is left with OK.
 */
#include "game/card/filter/CardFilter.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardFilter);

void CardFilter::OnInitialization() {
  _popup = AddCorvaneBehaviour(_popupPrefab, RootWindow->Transform());
  _popup->SetCatalogToggles(_isCatalogMode);
  _popup->Serve(*this, _openPopupButton, [this] { _filterChanged.Next(); });
}

void CardFilter::OnShow() { _popup->SetCatalogToggles(_isCatalogMode); }

CardCellDataList CardFilter::Execute(const CardCellDataList& data) {
  CardCellDataList result = CardFilterBase::Execute(data);
  // Ownership is read from the cell, so the overload for plain cards does without this test.
  std::erase_if(result, [this](const CardCellData& cell) { return !_popup->AllowsOwnership(cell->HasCard); });
  return result;
}
