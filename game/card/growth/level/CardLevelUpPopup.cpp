/*
 * Lets the player choose items for a card and spends them on its level. SetData empties the
 * steppers and asks for the card's table of items and levels; the answer comes through the growth
 * data to SetItemData, which fills the slots. From then on each change of a stepper runs
 * RefreshEstimate, which feeds the parameter panel, the price and the execute button. Execute
 * confirms, sends the items and hands the estimate on to the sequence, while
 * PlayEnhancementAnimation plays this popup's part of it.
 */
#include "game/card/growth/level/CardLevelUpPopup.h"

#include "engine/animation/Animator.h"
#include "engine/math/Numbers.h"
#include "engine/ui/InputField.h"
#include "game/audio/SoundManager.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/growth/CardEnhancementController.h"
#include "game/card/growth/MaterialSlot.h"
#include "game/card/growth/level/LevelupCardParameterPanel.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Sound.h"
#include "game/core/define/Text.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/choice/NumericStepper.h"
#include "game/widgets/choice/NumericStepperButton.h"
#include "game/widgets/item/CommonFlash.h"

REGISTER(CardLevelUpPopup);

void CardLevelUpPopup::OnInitialization() {
  EnhancementPopupBase::OnInitialization();
  SetParentAndRootAndInitializationUis(*this, {_cardParameterPanel, _skipButton});
  _skipButton->Hide();
  _skipButton->OnClickAsObservable().Subscribe(*this, [this] { _cardParameterPanel->SkipAllSequence(); });
  _executeButton->OnClickAsObservable().Subscribe(*this, [this] { OnClickExecute(); });
  for (size_t i = 0; i < _itemHolders.size(); i++) {
    NumericStepper& stepper = *_itemHolders[i].Stepper;
    // Changes made by code arrive here too, such as the resets in SetData and the correction in
    // DropSurplus.
    stepper.CurrentNumber.Changes().Subscribe(*this, [this] { RefreshEstimate(); });
    // A typed number can go past the highest level in one go, so the surplus is taken back once
    // the edit ends.
    stepper.InputField->OnEndEdit().Subscribe(*this, [this, i] { DropSurplus(i); });
  }
  CardHost::GrowthData(RootWindow)->EnhancementCardInfo.Changes().Subscribe(*this, [this](const auto& info) {
    SetItemData(info);
  });
}

void CardLevelUpPopup::SetData(const CardRecord& userCard) {
  if (!userCard.Has()) return;
  _baseCardData = userCard;
  // Cleared before the steppers are set to 0: their changes call RefreshEstimate, which returns
  // early without it instead of mixing the new card with old items.
  _info = {};
  _cardParameterPanel->SetBaseCard(userCard);
  for (MaterialSlot& slot : _itemHolders) slot.Stepper->SetEnabled(false).CurrentNumber.Set(0);
  _executeButton->SetInteractable(false);
  CardHost::Controller(RootWindow)->GetEnhancementCardInfo(userCard->UserCardId).OnFailed(*this, [this] { Hide(); });
}

void CardLevelUpPopup::SetItemData(const engine::Rec<CorvaneServer::CardGetEnhanceInfoResponse>& info) {
  constexpr int MostOfOneItem = 99;
  auto sorted = info->ConsumeItemList;
  // Gives the items a fixed order, in which a slot's Id is the place of its item.
  std::ranges::stable_sort(sorted, {}, [](const auto& entry) { return entry->Item->MoukoId; });
  _items.clear();
  for (MaterialSlot& slot : _itemHolders) {
    // A slot beyond the list gets an absent entry, so that _items keeps one entry for each slot
    // and both can share an index. With 2 items, the slot with Id 2 gets an absent one.
    auto entry = _items.emplace_back(
        slot.Id < std::ssize(sorted) ? sorted[slot.Id] : engine::Rec<CorvaneServer::CardEnhanceItemResponse>());
    int owned = entry->Item->Amount;
    slot.SetItem(entry->Item);
    OptionalParts::SetText(slot.NoteText, entry.Has() ? "EXP +" + std::to_string(entry->Exp) : "");
    // The limit is what is owned, at most 99: 120 pieces allow 99. With none owned, or a card at
    // its highest level, the stepper is disabled.
    slot.Stepper->SetLimit(0, engine::Clamp(owned, 0, MostOfOneItem))
        .SetEnabled(owned != 0 && _baseCardData->Lv->Lv < _baseCardData->Lv->MaxLv);
  }
  // Set after the loop, so that following SetData no change of a stepper is estimated from
  // half-filled slots.
  _info = info;
  RefreshEstimate();
  FinishedSetDataSubject.Next();
}

void CardLevelUpPopup::RefreshEstimate() {
  if (!_info.Has()) return;
  int itemExp = 0, totalPrice = 0;
  for (size_t i = 0; i < _items.size(); i++) {
    // Adds up over all slots: 3 items of 100 and 2 of 500 make 1300 experience. The price grows in
    // the same way.
    itemExp += _items[i]->Exp * _itemHolders[i].Chosen();
    totalPrice += _items[i]->ConsumeBellAmount * _itemHolders[i].Chosen();
  }
  bool isMax = _cardParameterPanel->EstimateParameter(_info->LvUpList, itemExp);
  for (MaterialSlot& slot : _itemHolders) {
    slot.ShowRest();
    slot.Stepper->SetButtonView();
    // Comes after SetButtonView so that it has the last word: at the highest level more items
    // would be wasted, while taking some back stays possible.
    if (isMax) slot.Stepper->IncreaseButton->SetInteractable(false);
  }
  _consumeInfoPanel->SetValue(totalPrice, Common::Data().User().Bell.Value());
  // The state depends on whether the bells suffice, so the price must be set before.
  _executeButton->SetInteractable(CurrentButtonState() == ExecuteButtonState::Default);
}

void CardLevelUpPopup::DropSurplus(size_t place) {
  // Also keeps the division below from a divisor of 0.
  if (!_info.Has() || _items[place]->Exp <= 0) return;
  const auto& reached = *_cardParameterPanel->ResultCardData->Lv;
  if (reached.Lv < _baseCardData->Lv->MaxLv) return;
  int chosen = _itemHolders[place].Chosen();
  // At the highest level ExpInLv is the experience beyond its start, all of it surplus. With 250
  // over and 5 items of 100 chosen, 250 / 100 = 2 go back and 3 remain. The cap at the chosen
  // number matters when other slots caused the surplus. Setting the number refreshes the estimate.
  _itemHolders[place].Stepper->CurrentNumber.Set(chosen - std::min(reached.ExpInLv / _items[place]->Exp, chosen));
}

CardLevelUpPopup::ExecuteButtonState CardLevelUpPopup::CurrentButtonState() const {
  if (_baseCardData->Lv->Lv == _baseCardData->Lv->MaxLv) return ExecuteButtonState::MaxLevel;
  // A chosen number of 0 counts as false, so this holds when no slot has anything chosen.
  if (std::ranges::none_of(_itemHolders, &MaterialSlot::Chosen)) return ExecuteButtonState::NoItemsSelected;
  return _consumeInfoPanel->IsNotEnough() ? ExecuteButtonState::NoBell : ExecuteButtonState::Default;
}

void CardLevelUpPopup::OnClickExecute() {
  namespace Key = Define::Card::TextKey::CardLevelUp;
  switch (CurrentButtonState()) {
    case ExecuteButtonState::Default:
      engine::Start(*this, Execute());
      return;
    case ExecuteButtonState::MaxLevel:
      return Common::PopUp().ErrorWithKey(Key::EnhanceMaxLevelError).Show();
    case ExecuteButtonState::NoItemsSelected:
      return Common::PopUp().ErrorWithKey(Key::NoSelectedItemError).Show();
    case ExecuteButtonState::NoBell:
      return;  // the price says so
  }
}

engine::Routine CardLevelUpPopup::Execute() {
  // Kept to the end of the routine, so the same items cannot be sent twice by another click.
  Hold lock = Hold::Button(_executeButton);
  ItemRecords items;
  for (MaterialSlot& slot : _itemHolders) {
    if (slot.Chosen() != 0) items.push_back(slot.ChosenItem());
  }
  if (!co_await Common::PopUp().Select(CardText::Get(Define::Card::TextKey::CardLevelUp::Confirm)).Ask()) co_return;
  Common::Sound().PlaySe(Define::Se::Animation::EnhanceStart);
  // Kept in a local, because the panel replaces its ResultCardData with each new estimate or base
  // card.
  CardRecord estimate = _cardParameterPanel->ResultCardData;
  auto answer = co_await CardHost::Controller(RootWindow)->ExecuteEnhancementToCard(_baseCardData->UserCardId, items);
  Hold blocker = Hold::Active(_clickBlocker);  // the animation begins in the next frame, and frees it at its end
  co_await RootWindow->GetController<CardEnhancementController>()->ExecuteLevelupSequence(estimate,
                                                                                          answer->CardLevelRewardList);
}

engine::Routine CardLevelUpPopup::PlayEnhancementAnimation() {
  Hold blocker = Hold::Active(_clickBlocker);
  std::vector<engine::Ref<engine::Animator>> used;
  for (MaterialSlot& slot : _itemHolders) {
    // Slots without a chosen item do not flash.
    if (slot.Chosen() != 0) used.push_back(slot.MaterialAnimation);
  }
  co_await FlashMaterials(used);
  // Shown just while the gauge fills; the flash of the materials before it cannot be skipped.
  _skipButton->Show();
  co_await _cardParameterPanel->PlayExpGaugeAnimation();
  _skipButton->Hide();
  Common::Sound().PlaySe(Define::Se::Animation::EnhanceFinished);
  // The popup may have gone while the gauge was awaited.
  if (IsLive()) CommonFlash::PlayMiddle(*this, _cardParameterPanel->ThumbnailTransfrom());
}
