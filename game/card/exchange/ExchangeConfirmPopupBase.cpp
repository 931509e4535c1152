/*
 * Carries a confirmation from preview to result. SetPreview counts the rarities into their holders
 * and stores the merged items in _resultItems. CompleteExecute later starts PlayAnimation, which
 * goes through the holders in turn, hides the popup and opens the list with those stored items.
 * The result shown is thus the last preview's, so SetPreview must have run with the current picks.
 */
#include "game/card/exchange/ExchangeConfirmPopupBase.h"

#include "engine/animation/Animator.h"
#include "engine/text/Label.h"
#include "game/audio/SoundManager.h"
#include "game/battle/result/reward/ResultMoukoListPopup.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

void ExchangeConfirmPopupBase::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_executeButton, _resultItemPanel});
}

ItemRecords ExchangeConfirmPopupBase::MergeItems(ItemRecords items) {
  // Stable, so that among records with the same id the one given first stays first.
  std::ranges::stable_sort(items, {}, [](const ItemRecord& item) { return item->MoukoId; });
  ItemRecords merged;
  for (const ItemRecord& item : items) {
    auto same = std::ranges::find_if(merged, [&](const ItemRecord& other) {
      return other->MoukoId == item->MoukoId && other->MoukoKind == item->MoukoKind;
    });
    if (same == merged.end()) {
      // A deep copy, since later amounts are added to it: 3 of A, 2 of B and 4 of A give 7 of A
      // and 2 of B, while the caller's records keep 3 and 4.
      merged.push_back(engine::DeepCopy(item));
    } else {
      same->Edit().Amount += item->Amount;
    }
  }
  return merged;
}

void ExchangeConfirmPopupBase::SetPreview(const std::vector<CorvaneServer::RarityKind>& rarities,
                                          const ItemRecords& items) {
  for (const CountHolder& holder : _countHolders) {
    auto count = std::ranges::count(rarities, holder.Rarity);
    holder.CountText->SetText(std::to_string(count));
    // Flash switches the count off, so it has to come back for the next preview.
    holder.CountText->SceneObject()->SetActive(true);
    holder.RarityIcon->SetActive(count > 0);
    holder.MaterialAnimation->SceneObject()->SetActive(false);
  }
  _resultItems = MergeItems(items);
  _resultItemPanel->SetMoukoList(ToMoukoList(_resultItems));
  _resultItemPanel->Show();
}

void ExchangeConfirmPopupBase::Lock() {
  _executeButton->SetInteractable(false);
  _clickBlocker->SetActive(true);
}

void ExchangeConfirmPopupBase::CompleteExecute() { engine::Start(*this, PlayAnimation()); }

void ExchangeConfirmPopupBase::Flash(const CountHolder& holder) {
  holder.MaterialAnimation->SceneObject()->SetActive(true);
  holder.MaterialAnimation->Restart();
  // The timer refers to the holder inside _countHolders, so that list must not change while a
  // flash runs.
  engine::Timer(_materialVanishTime).Subscribe(*this, [&holder] {
    holder.RarityIcon->SetActive(false);
    holder.CountText->SceneObject()->SetActive(false);
  });
}

engine::Routine ExchangeConfirmPopupBase::PlayAnimation() {
  Hold blocked = Hold::Active(_clickBlocker);
  for (const CountHolder& holder : _countHolders) {
    if (holder.RarityIcon->IsActiveSelf() || FlashesEmptyRarities()) Flash(holder);
    co_await engine::Seconds(_flashInterval);
  }
  // Lets the last flash finish. With four holders and the default times the flashes start at about
  // 0, 0.1, 0.2 and 0.3 seconds, the last one vanishes at 1.5 and the popup hides at 1.6.
  co_await engine::Seconds(_materialVanishTime);
  Hide();
  Common::PopUp().MulitiMouko(_resultItems).SetHeader(_resultHeader).Show();
  Common::Sound().PlaySe(Define::Se::Animation::CardExchangeResult);
  OnCompleted();
}
