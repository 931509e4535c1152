/*
 * Draws a grid card from the flags that UnitCardMarks has set: a settable one with its selection,
 * another one disabled under a gray mask with the reason. New data and a refresh of the grid both
 * end in RefreshCellView.
 */
#include "game/card/deck/unit/UnitCardThumbnailColumnCell.h"

#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/card/deck/unit/UnitCardMarks.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/parts/SpecialEffectCardIcon.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(UnitCardThumbnailColumnCell);

void UnitCardThumbnailColumnCell::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  _specialEffectIcon->Initialization();
  // The card is read at the time of the tap, so a cell that has been given other data opens the
  // card it shows now.
  Toggle->SetLongTapAction(
      {*this, [this] { engine::As<IDeckWindow>(RootWindow)->DeckPopupScreen()->OpenCardDetail(UserCardData); }});
}

void UnitCardThumbnailColumnCell::SetData(int dataIndex, const CardCellData& cellData) {
  CardThumbnailColumnCellBase::SetData(dataIndex, cellData);
  RefreshCellView();
}

void UnitCardThumbnailColumnCell::RefreshCellView() {
  // A cell without data has no flags to read.
  if (!CellData) return;
  _specialEffectIcon->SetVisible(CellData->SpecialEffect.Has());
  _specialEffectIcon->SetData(CellData->SpecialEffect);
  if (CellData->IsSettableCard) {
    SetSelectedState(CellData->Selected);
    return SetGrayMask(false);
  }
  Toggle->SetState(ToggleButtonState::DefaultDisabled);
  SetGrayMask(true, UnitCardMarks::GenerateDisabledText(*CellData, *engine::As<IDeckWindow>(RootWindow)->DeckData()));
}
