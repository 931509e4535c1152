/*
 * Sorts the catalog by the kind chosen in the dropdown and keeps that choice in the player prefs.
 */
#include "game/card/catalog/CatalogCardDropdownFilter.h"

#include "game/card/grid/CardThumbnailCellData.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Cards.h"

REGISTER(CatalogCardDropdownFilter);

std::vector<std::string> CatalogCardDropdownFilter::OptionLabels() const {
  // The labels must stay in the order of CatalogCardSortKind, as the choice is cast to it.
  return {"ドレス順", "HP", "攻撃", "防御", "速度", "的中", "抵抗"};
}

int CatalogCardDropdownFilter::SortValue() const { return Common::PlayerPrefs().SortCardCatalog(); }

void CatalogCardDropdownFilter::SetSortValue(int value) { Common::PlayerPrefs().SetSortCardCatalog(value); }

CardCellDataList CatalogCardDropdownFilter::Sort(CardCellDataList cells, CatalogCardSortKind kind) {
  std::ranges::stable_sort(cells, {}, [kind](const CardCellData& cell) {
    const CorvaneServer::CardUserCardResponse& card = *cell->UserCard;
    const std::array values{0, card.Mhp, card.Atk, card.Def, card.Agi, card.Acc, card.Res};  // as the kinds
    // Negated, so that the ascending sort puts high values first: an Atk of 900 becomes -900 and
    // precedes -700. Kind Card gives 0 for every cell, which leaves rarity and id to decide.
    return std::array{-values.at(static_cast<size_t>(kind)), -static_cast<int>(card.Rarity), card.CardId};
  });
  return cells;
}
