/*
 * Lets the player spread the missing limit breaks over several kinds of item. The server's
 * ArousalInfo fills the slots; each change of a stepper then recomputes the limits of them all,
 * since they share one allowance. Execute passes the choice to the ArousalPopup.
 * BaseCardArousalCount must be set before the popup is shown.
 */
#include "game/card/growth/arousal/ArousalMaterialItemSelectPopup.h"

#include "engine/math/Numbers.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/arousal/ArousalPopup.h"
#include "game/core/define/Card.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Text.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/choice/NumericStepper.h"

REGISTER(ArousalMaterialItemSelectPopup);

void ArousalMaterialItemSelectPopup::OnInitialization() {
  _executeButton->Initialization();
  _executeButton->OnClickAsObservable().Subscribe(*this, [this] { Execute(); });
  for (MaterialSlot& slot : _itemHolders) {
    slot.Initialization();
    slot.Stepper->CurrentNumber.Changes().Subscribe(*this, [this] { RefreshSteppers(); });
  }
  CardHost::GrowthData(RootWindow)->ArousalInfo.Subscribe(*this, [this](const auto& info) {
    SetItemData(info->ConsumeItemList);
  });
}

void ArousalMaterialItemSelectPopup::OnShow() {
  for (MaterialSlot& slot : _itemHolders) slot.Stepper->CurrentNumber.Set(0);
  // Needed even if the steppers already stood at 0, because the base card may be another one now.
  RefreshSteppers();
}

void ArousalMaterialItemSelectPopup::SetItemData(
    std::vector<engine::Rec<CorvaneServer::CardArousalItemResponse>> items) {
  std::erase_if(items, [](const auto& entry) { return entry->Item->MoukoKind == Define::Mouko::Kind::Bell; });
  RectTransform()->SetWidth(items.size() < 2 ? _smallPopupWidth : _defaultPopupWidth);
  _items = std::move(items);
  // Gives each slot an entry, so one index serves both lists. Slots without an item get an absent
  // entry and are hidden; items beyond the last slot are dropped.
  _items.resize(_itemHolders.size());
  for (size_t i = 0; i < _items.size(); i++) {
    _itemHolders[i].Body->SetActive(_items[i].Has());
    _itemHolders[i].SetItem(_items[i]->Item);
    _itemHolders[i].GrayMask->SetActive(!_items[i]->CanUse);
  }
  RefreshSteppers();
}

int ArousalMaterialItemSelectPopup::TotalCount() const {
  int total = 0;
  for (const MaterialSlot& slot : _itemHolders) total += slot.Chosen();
  return total;
}

void ArousalMaterialItemSelectPopup::RefreshSteppers() {
  int open = Define::Card::ArousalMax - BaseCardArousalCount - TotalCount();
  for (size_t i = 0; i < _items.size(); i++) {
    MaterialSlot& slot = _itemHolders[i];
    // A slot's own choice is added back, or it would count against itself. With a maximum of 4, a
    // base at 1 and 2 chosen in the first slot, 1 is open: the first may go up to 3, the second to
    // 1, stock permitting.
    slot.Stepper->SetLimit(0, engine::Clamp(slot.Item->Amount, 0, open + slot.Chosen())).SetEnabled(_items[i]->CanUse);
    slot.ShowRest();
  }
  _executeButton->SetInteractable(TotalCount() > 0);
}

void ArousalMaterialItemSelectPopup::Execute() {
  ItemRecords chosen;
  for (size_t i = 0; i < _items.size(); i++) {
    // Usable kinds go in even with amount 0, so an empty list means that no slot is usable or no
    // data have come. That nothing was chosen is told by TotalCount.
    if (_items[i]->CanUse) chosen.push_back(_itemHolders[i].ChosenItem());
  }
  if (chosen.empty()) return;
  if (TotalCount() == 0)
    return Common::PopUp().ErrorWithKey(Define::Card::TextKey::Arousal::NoSelectedItemError).Show();
  Hide();
  CardPopupScreen::Of(*this).ArousalPopup->SetMaterialItem(chosen);
}
