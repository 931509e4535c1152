/*
 * Fills a row with an item and decides what a tap on its button does. SetData writes the texts and
 * subscribes to the button and to the shared lock, whose changes go through ChangeButtonState. A
 * tap then runs the callback or, on a disabled button, PopupError.
 */
#include "game/services/item/ItemCellViewBase.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

bool ItemCellViewBase::IsHaveItem(const ItemCellData& row) { return row.ItemData->Amount > 0; }

void ItemCellViewBase::SetData(const ItemCellData& row, engine::Callback useCallback) {
  SetMouko(Define::ToMouko(row.ItemData));
  ClientMoukoCell->SetDisableAmountText(true);
  ItemNameText->SetText(row.ItemData->Name);
  ItemDescriptionText->SetText(row.ItemData->Description);
  ItemAmountText->SetText(std::to_string(row.ItemData->Amount));
  ItemAmountText->SetColor(IsHaveItem(row) ? engine::Color::White() : EmptyTextColor);
  ConsumeButton->Initialization();
  ConsumeButton->Show();

  // A cell can be filled again for another row; without this a tap would also run the earlier
  // row's callback.
  _rowSubscriptions.Clear();
  _rowSubscriptions.Add(ConsumeButton->OnClickAsObservable().Subscribe(*this, [=, this] {
    // The lock disables the button too, but a tap during it must stay silent rather than open a
    // message.
    if (row.Data->IsLockCellButton.Value()) return;
    ConsumeButton->Interactable() ? useCallback() : PopupError(row);
  }));
  _rowSubscriptions.Add(row.Data->IsLockCellButton.Subscribe(*this, [=, this] { ChangeButtonState(row); }));
}

void ItemCellViewBase::ChangeButtonState(const ItemCellData& row) {
  ConsumeButton->SetInteractable(IsHaveItem(row) && CanUseItem(row) && !row.Data->IsLockCellButton.Value());
}

void ItemCellViewBase::PopupError(const ItemCellData& row) const {
  // The limit comes first: if the item has no use now and none is owned either, the player reads
  // the limit message.
  if (!CanUseItem(row)) {
    Common::PopUp().Info(LimitMessage()).Show();
  } else if (!IsHaveItem(row)) {
    Common::PopUp().Info(row.ItemData->Name + "を所持していません。").Show();
  }
}
