/*
 * Gives the catalog its starting order; the negated rarity lets one ascending sort put the rarest
 * first.
 */
#include "game/card/catalog/CatalogOrder.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/net/records/Cards.h"

void SortInCatalogOrder(CardCellDataList& cells) {
  std::ranges::stable_sort(cells, {}, [](const CardCellData& cell) {
    return std::tuple(-static_cast<int>(cell->UserCard->Rarity), cell->UserCard->CharacterKind, cell->UserCard->CardId);
  });
}
