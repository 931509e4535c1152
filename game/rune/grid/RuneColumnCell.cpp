/*
 * Draws one rune and its marks from the entry that the grid hands over, and keeps the entry's
 * index so that a tap can be traced back to it.
 */
#include "game/rune/grid/RuneColumnCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Ui.h"
#include "game/rune/grid/RuneListCellData.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RuneColumnCell);

void RuneColumnCell::OnInitialization() {
  ComponentUiBase::InitializationUis({Toggle, _runeInfoPanel});
  Toggle->FreezeInteraction = true;
}

void RuneColumnCell::SetData(int dataIndex, const RuneListCellData& cellData) {
  DataIndex = dataIndex;
  _runeInfoPanel->SetRuneData(cellData.Rune);
  _multiSelectIcon->SetActive(cellData.MultipleSelected);
  Toggle->SetState(cellData.IsSelected ? ToggleButtonState::Selected : ToggleButtonState::Default);
}

void RuneColumnCell::SetDisabled(const RuneListCellData& cellData, bool isLimit) {
  // A picked rune stays clear at the limit, so it can still be seen and unpicked. A worn one is
  // grey with or without the limit.
  _grayMask->SetActive(!cellData.MultipleSelected && (isLimit || !cellData.Enabled));
  // Being worn goes before the limit: a worn rune shows that reason even when the selection is
  // full.
  _disabledText->SetText(cellData.Enabled ? Define::Ui::SelectionFullText : "ドレス\n装着中");
}
