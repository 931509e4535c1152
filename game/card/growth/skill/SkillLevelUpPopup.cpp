/*
 * Raises a card's skills by one step, from the list of materials to the result. SetData keeps the
 * card and asks for its skill info; the answer comes through EnhancementSkillInfo to SetItemData,
 * which fills the slots and decides whether the button can be used. Execute asks the player, sends
 * the request, finds the raised skill by comparing the lists before and after, and hands it to
 * CardEnhancementController. PlayEnhancementAnimation is the visible part of the end.
 */
#include "game/card/growth/skill/SkillLevelUpPopup.h"

#include "engine/animation/Animator.h"
#include "engine/text/TextGraphic.h"
#include "game/audio/SoundManager.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/detail/CardDetailNamePanel.h"
#include "game/card/growth/CardEnhancementController.h"
#include "game/card/growth/CardPopupScreen.h"
#include "game/card/growth/MaterialSlot.h"
#include "game/card/growth/skill/SkillLevelupResultPopup.h"
#include "game/card/parts/CardText.h"
#include "game/card/skill/UnitSlotSkillPanel.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Mouko.h"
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
#include "game/net/records/Kinds.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SkillLevelUpPopup);

namespace {

// Compares by position up to the shorter length, so both lists must have the same order. Levels 3,
// 5, 2 before and 3, 6, 2 after give the second skill. With several differences the last one wins,
// and with none the result is a newly made record.
SkillRecord RaisedSkill(const SkillRecords& before, const SkillRecords& after) {
  SkillRecord raised = SkillRecord::New();
  for (size_t i = 0; i < std::min(before.size(), after.size()); i++) {
    if (before[i]->Lv != after[i]->Lv) raised = after[i];
  }
  return raised;
}

}  // namespace

void SkillLevelUpPopup::OnInitialization() {
  EnhancementPopupBase::OnInitialization();
  InitializationUis({_cardNamePanel, _skillPanel});
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Execute()); });
  // A disabled click is answered only at the highest level; missing materials already have their
  // alert text from SetItemData.
  _executeButton->OnDisabledClickAsObservable().Subscribe(*this, [this] {
    if (IsAllMax()) Common::PopUp().ErrorWithKey(Define::Card::TextKey::SkillLevelUp::EnhanceMaxLevelError).Show();
  });
  CardHost::GrowthData(RootWindow)->EnhancementSkillInfo.Changes().Subscribe(*this, [this](const auto& info) {
    SetItemData(info->ConsumeItemList);
    FinishedSetDataSubject.Next();
  });
}

void SkillLevelUpPopup::SetData(const CardRecord& userCard) {
  _targetCardData = userCard;
  _cardNamePanel->SetData(userCard);
  _skillPanel->SetData(userCard->SkillList);
  // Locked until the materials have come, as SetItemData decides about it; if the request fails,
  // the popup hides.
  _executeButton->SetInteractable(false);
  CardHost::Controller(RootWindow)->GetEnhancementSkillInfo(userCard->UserCardId).OnFailed(*this, [this] { Hide(); });
}

// The price travels among the materials.
void SkillLevelUpPopup::SetItemData(std::vector<engine::Rec<CorvaneServer::CardSkillEnhanceItemResponse>> items) {
  auto isBell = [](const auto& entry) { return entry->Item->MoukoKind == Define::Mouko::Kind::Bell; };
  // The bell entry holds both the price and what the player owns. Without one the price is 0 and
  // the balance comes from the user data.
  if (auto bells = std::ranges::find_if(items, isBell); bells != items.end()) {
    _consumeInfoPanel->SetValue((*bells)->Item->Amount, (*bells)->UserItemAmount);
  } else {
    _consumeInfoPanel->SetValue(0, Common::Data().User().Bell.Value());
  }
  // Done after the price is read and before the slots are filled, so that the index counts
  // materials alone: of bell, A, B, slot 0 gets A and slot 1 gets B. Only the parameter's own
  // vector is changed.
  std::erase_if(items, isBell);

  bool isEnoughItems = true;
  // With &= ShowMaterial runs for every slot, even after one has failed, so none keeps old
  // contents. A slot past the end of the list gets an empty record.
  for (MaterialSlot& slot : _itemHolders) {
    isEnoughItems &=
        ShowMaterial(slot, slot.Id < std::ssize(items) ? items[slot.Id]
                                                       : engine::Rec<CorvaneServer::CardSkillEnhanceItemResponse>());
  }
  if (!isEnoughItems) _consumeInfoPanel->ShowAlertText("素材が足りません。");
  _executeButton->SetInteractable(!IsAllMax() && isEnoughItems && !_consumeInfoPanel->IsNotEnough());
  _allMaxText->SetActive(IsAllMax());
  _consumeInfoContainer->SetActive(!IsAllMax());
}

bool SkillLevelUpPopup::ShowMaterial(MaterialSlot& slot,
                                     const engine::Rec<CorvaneServer::CardSkillEnhanceItemResponse>& material) {
  int necessary = material->Item->Amount, current = material->UserItemAmount;
  slot.SetItem(material->Item);
  // The mask and the return value differ for an unused slot: 0 of 0 is masked yet counts as
  // enough, 3 of 5 is masked and not enough, 5 of 5 is open and enough.
  slot.GrayMask->SetActive(current < necessary || necessary == 0);
  slot.CountText->SetText("<size=11>" + MetricPrefixUtility::Convert(current) + "</size>" + Define::Slash +
                          std::to_string(necessary));
  return current >= necessary;
}

// Arousal skills are passed over, since their level does not count here. A card with no other
// skills, or with none at all, counts as being at its highest.
bool SkillLevelUpPopup::IsAllMax() const {
  return std::ranges::all_of(_targetCardData->SkillList, [](const SkillRecord& skill) {
    return skill->SkillKind == CorvaneServer::SkillKind::Arousal || skill->Lv == skill->MaxLv;
  });
}

engine::Routine SkillLevelUpPopup::Execute() {
  // A local of the routine, so the button stays locked over all the waits below, the question
  // included.
  Hold lock = Hold::Button(_executeButton);
  if (!co_await Common::PopUp().Select(CardText::Get(Define::Card::TextKey::SkillLevelUp::Confirm)).Ask()) co_return;
  Common::Sound().PlaySe(Define::Se::Animation::EnhanceStart);
  int userCardId = _targetCardData->UserCardId;
  SkillRecords before = _targetCardData->SkillList;  // the list holds the same record, and takes the new skills
  co_await CardHost::Controller(RootWindow)->ExecuteEnhancementToSkill(userCardId);
  // Looked up anew, because the skills after the request are read from the list. If the card is no
  // longer there, nothing is played.
  CardRecord listed = CardHost::ListData(RootWindow)->FindCard(userCardId);
  if (!listed.Has()) co_return;
  co_await RootWindow->GetController<CardEnhancementController>()->ExecuteSkillLevelupSequence(
      listed, RaisedSkill(before, listed->SkillList));
}

// The level before is taken as one below the new one: a skill now at 5 is shown as rising from 4.
// The click blocker is held until the result popup has closed.
engine::Routine SkillLevelUpPopup::PlayEnhancementAnimation(SkillRecord resultSkill) {
  Hold blocker = Hold::Active(_clickBlocker);
  std::vector<engine::Ref<engine::Animator>> used;
  for (MaterialSlot& slot : _itemHolders) {
    // Only slots that hold an item take part in the flash.
    if (slot.Item.Has()) used.push_back(slot.MaterialAnimation);
  }
  co_await FlashMaterials(used);
  co_await engine::Seconds(0.3f);
  // The next materials are asked for when it has gone: a request would keep touches from it.
  co_await Common::PopUp()
      .Custom(CardPopupScreen::Of(*this).SkillLevelupResultPopup)
      .SetData(resultSkill, resultSkill->Lv - 1)
      .SetHeader("スキル強化結果")
      .ShowAndWait();
}
