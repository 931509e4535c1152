/*
 * Fills the grid with the player's cards and keeps its marks in step with the unit being edited. A
 * tap stores the picked card in the deck data and turns on SetCardMode, on which UnitEditPanel
 * hands the card to its first empty slot. When the mode goes off again, the selection is taken
 * from the grid.
 */
#include "game/card/deck/unit/DeckThumbnailGridScroller.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/UnitCardMarks.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailColumnCellBase.h"
#include "game/core/define/Window.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(DeckThumbnailGridScroller);

void DeckThumbnailGridScroller::OnInitialization() {
  _deckWindow = engine::As<IDeckWindow>(RootWindow);
  _deckData = _deckWindow->DeckData();
  _deckWindow->CardListData()->CardList.Subscribe(*this, [this] {
    LoadData();  // so that no entry with an old record is kept
    if (Scroller->IsLive()) ApplyAllFilter();
  });
  _deckData->EditData.OpenUnitAsObservable().Subscribe(*this, [this] { AfterFilter(); });
  _deckData->EditData.SetCardMode.Changes().Subscribe(*this, [this](bool isOn) {
    if (isOn) return;
    MarkOnly(nullptr);
    Scroller->RefreshActiveCellViews();
  });
}

void DeckThumbnailGridScroller::LoadData() { SetCards(_deckWindow->CardListData()->CardList.Value()->UserCardList); }

void DeckThumbnailGridScroller::AfterFilter() {
  UnitCardMarks::Mark(CardThumbnailDataList, *_deckData, _deckWindow->LimitsMainCards());
  // Bonus marks are looked up just in this kind of window; in others the entries keep what they
  // had.
  if (CardHost::IsKind(RootWindow, Define::Window::WindowKind::BoxGachaEvent)) {
    for (const CardCellData& entry : CardThumbnailDataList)
      entry->SpecialEffect = _deckWindow->FindSpecialEffect(entry->UserCard->CardId);
  }
  Scroller->RefreshActiveCellViews();
}

void DeckThumbnailGridScroller::CellViewSelected(const engine::Ref<CardThumbnailColumnCellBase>& cell) {
  if (!cell || !cell->CellData) return;
  _deckWindow->CardListData()->SelectingUserCardId.Set(cell->UserCardData->UserCardId);
  // Tapping the selected card again drops it: an empty record is stored and the mode goes off.
  bool isChosen = !cell->CellData->Selected;
  MarkOnly(isChosen ? cell->CellData : nullptr);
  // The card must be stored before the mode changes, since the slot that answers the mode reads it
  // from here. The copy keeps it apart from the grid's own record.
  _deckData->SelectingUserCardInPopup.Set(isChosen ? engine::DeepCopy(cell->UserCardData) : CardRecord::New());
  // The mode can still be on after a main slot has refused a card, so the next pick has to be
  // announced even though the value stays true.
  _deckData->EditData.SetCardMode.SetForced(isChosen);
  // The toggle switches itself after it has told of the tap.
  engine::NextFrame().Subscribe(*this, [this] { Scroller->RefreshActiveCellViews(); });
}
