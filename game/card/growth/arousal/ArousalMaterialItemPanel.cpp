/*
 * Shows up to two chosen items, each in the cell of its place in the list.
 */
#include "game/card/growth/arousal/ArousalMaterialItemPanel.h"

#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(ArousalMaterialItemPanel);

void ArousalMaterialItemPanel::OnInitialization() {
  _moukoCell1->Initialization();
  _moukoCell2->Initialization();
  UnEquipButton->Initialization();
}

void ArousalMaterialItemPanel::SetData(const ItemRecords& items) {
  for (size_t i = 0; auto& cell : {_moukoCell1, _moukoCell2}) {
    // A kind with amount 0 hides its cell without moving the next: amounts 0 and 2 leave only the
    // second cell visible.
    bool isChosen = i < items.size() && items[i]->Amount > 0;
    if (isChosen) cell->SetMouko(Define::ToMouko(items[i]));
    cell->SetVisible(isChosen);
    i++;
  }
}
