/*
 * Fills one side's grid, keeps its ticks in the shared data and answers taps. A new list passes
 * through LoadData and then the filters, and AfterFilter carries the ticks over. Published ticks
 * lead the popup to recompute IsLimit, which the next tap reads here.
 */
#include "game/card/storage/CardContainerThumbnailGridScroller.h"

#include <unordered_set>
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(CardContainerThumbnailGridScroller);

void CardContainerThumbnailGridScroller::SetSide(bool isInContainer) {
  UseGrayMaskOnDisabled = true;
  _isInContainer = isInContainer;
  _data = RootWindow->GetData<CardContainerGroupData>();
  Side().CardList.Subscribe(*this, [this] {
    LoadData();
    ApplyAllFilter();
  });
}

void CardContainerThumbnailGridScroller::OnHide() {
  // _data is empty until SetSide has run, and Side() reads through it.
  if (_data) Side().MultiSelectingUserCardIdList.SetForced({});
}

void CardContainerThumbnailGridScroller::LoadData() {
  SetCards(Side().CardList.Value()->UserCardList);
  MarkOnly(FindEntry(Side().SelectingUserCardId.Value()));
}

bool CardContainerThumbnailGridScroller::IsEnableCell(const CardRecord& card) {
  return _isInContainer || (!card->InUnit && !card->InFavorite);
}

void CardContainerThumbnailGridScroller::AfterFilter() {
  // A selected card that has no entry left is given up; -1 marks none.
  if (!FindEntry(Side().SelectingUserCardId.Value())) Side().SelectingUserCardId.Set(-1);
  const std::vector<int>& ids = Side().MultiSelectingUserCardIdList.Value();
  const std::unordered_set<int> ticked(ids.begin(), ids.end());
  // The ids set the entries' flags, and the id list is then rebuilt from the flags, so ids without
  // an entry here drop out.
  for (const CardCellData& entry : CardThumbnailDataList) {
    entry->MultipleSelected = ticked.contains(entry->UserCard->UserCardId);
    entry->IsInContainer = _isInContainer;
  }
  Side().MultiSelectingUserCardIdList.SetForced(GetSelectedIdList());
  Scroller->ReloadData();
}

void CardContainerThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (!cell || !cell->CellData) return;
  CardThumbnailCellData& tapped = *cell->CellData;
  MarkOnly(cell->CellData);
  // Unticking is open in any case, while a new tick needs a movable card and a side below its
  // limit. At the limit, a ticked card turns false and an unticked one stays false.
  tapped.MultipleSelected = !tapped.MultipleSelected && IsEnableCell(tapped.UserCard) && !Side().IsLimit.Value();
  cell->SetMultiSelectedState(tapped.MultipleSelected);
  Side().SelectingUserCardId.SetForced(tapped.UserCard->UserCardId);
  Side().MultiSelectingUserCardIdList.SetForced(GetSelectedIdList());
}
