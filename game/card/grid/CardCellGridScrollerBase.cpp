/*
 * Fills the rows of a card grid from CardThumbnailDataList and looks up entries in it by mark or
 * by card id. The entries are shared pointers, so a mark set through a returned list also holds
 * for the grid and its cells.
 */
#include "game/card/grid/CardCellGridScrollerBase.h"

#include "engine/ui/ListView.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/card/grid/CardThumbnailRowCell.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

void CardCellGridScrollerBase::FillRow(engine::ListCell& row, int startingIndex) {
  auto& cards = dynamic_cast<CardThumbnailRowCell&>(row);
  // SetData initialises the cell, so parent and root are given to it beforehand.
  for (auto& cell : cards.ColumnCells) cell->SetParentAndRoot(*this);
  cards.SetData(CardThumbnailDataList, startingIndex, NumberOfCellsPerRow);
  for (engine::Ref<CardThumbnailColumnCellBase> cell : cards.ColumnCells) {
    // A reused row passes here again with other cards. The handler keeps the cell and not its
    // entry, so a tap acts on the CellData held at that time.
    cell->ButtonDisposable.Subscribe(cell->Toggle->OnEnabledClickAsObservable(), *cell,
                                     [=, this] { CellViewSelected(cell); });
    JoinGroup(cell->Toggle);
  }
}

CardCellDataList CardCellGridScrollerBase::GetSelectedThumbnailList() const {
  CardCellDataList picked;
  std::ranges::copy_if(CardThumbnailDataList, std::back_inserter(picked),
                       [](const CardCellData& entry) { return entry->MultipleSelected; });
  return picked;
}

std::vector<int> CardCellGridScrollerBase::GetSelectedIdList() const {
  std::vector<int> ids;
  for (const CardCellData& entry : GetSelectedThumbnailList()) ids.push_back(entry->UserCard->UserCardId);
  return ids;
}

CardCellData CardCellGridScrollerBase::FindEntry(int userCardId) const {
  for (const CardCellData& entry : CardThumbnailDataList) {
    if (entry->UserCard->UserCardId == userCardId) return entry;
  }
  return nullptr;
}

// Compares pointers, not card ids: an entry from before a LoadData matches nothing, even for the
// same card. Just the data changes here; a cell shows it at its next SetData.
void CardCellGridScrollerBase::MarkOnly(const CardCellData& selected) {
  for (const CardCellData& entry : CardThumbnailDataList) entry->Selected = entry == selected;
}
