/*
 * Keeps the grid's selected entry and the window's SelectingUserCardId in step. A new card list
 * rebuilds the entries, and the filters run again if the grid is shown. AfterFilter then settles
 * on one entry and publishes its id; a tap publishes the id of its card.
 */
#include "game/card/grid/CardThumbnailGridScroller.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(CardThumbnailGridScroller);

void CardThumbnailGridScroller::OnInitialization() {
  _cardData = CardHost::ListData(RootWindow);
  _cardData->CardList.Subscribe(*this, [this] {
    LoadData();  // so that no entry with an old record is kept, also for the next showing
    // A hidden grid can skip this, since its panel runs the filters at the next Show.
    if (IsShownInWindow()) ApplyAllFilter();
  });
}

// Also while the whole canvas is off: the first window of a scene gets ready behind the loading screen.
bool CardThumbnailGridScroller::IsShownInWindow() const {
  // Looks at the switch of each part from the grid up to the window, the window itself left out.
  // The grid must lie under its window, the one place where the walk ends well.
  for (auto part = Transform(); part != RootWindow->Transform(); part = part->Parent()) {
    if (!part->SceneObject()->IsActiveSelf()) return false;
  }
  return true;
}

CardCellData CardThumbnailGridScroller::SelectingEntry() const {
  return FindEntry(_cardData->SelectingUserCardId.Value());
}

void CardThumbnailGridScroller::LoadData() {
  SetCards(_cardData->CardList.Value()->UserCardList);
  // If the list lacks the selected card this marks none, and AfterFilter chooses one.
  MarkOnly(SelectingEntry());
}

void CardThumbnailGridScroller::AfterFilter() {
  if (CardThumbnailDataList.empty()) return;
  // The first entry is the fallback. Of cards 5, 8 and 9 with 8 marked, 8 stays; if the filters
  // drop 8, card 5 is marked and its id published.
  CardCellData selected = CardThumbnailDataList.front();
  for (const CardCellData& entry : CardThumbnailDataList) {
    if (entry->Selected) selected = entry;
  }
  MarkOnly(selected);
  _cardData->SelectingUserCardId.Set(selected->UserCard->UserCardId);
  // ApplyAllFilter has reloaded the list before the marks were settled, so the cells need another
  // pass to show them.
  Scroller->ReloadDataWithNoResize();
}

void CardThumbnailGridScroller::NotifySelecting() {
  if (CardThumbnailDataList.empty()) return;
  CardCellData selected = SelectingEntry();
  if (!selected) selected = CardThumbnailDataList.front();
  selected->Selected = true;
  // The id is often the one already held; forcing it is meant to reach the listeners all the same.
  _cardData->SelectingUserCardId.SetForced(selected->UserCard->UserCardId);
}

void CardThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (!cell || !cell->CellData) return;
  _cardData->SelectingUserCardId.Set(cell->UserCardData->UserCardId);
  if (!CanMultipleSelect) MarkOnly(cell->CellData);
  cell->CellData->Selected = true;
}
