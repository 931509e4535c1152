/*
 * Holds the common course of the enhancement popups: Open waits for the data and then shows the
 * popup, and FlashMaterials runs the effects of the spent materials.
 */
#include "game/card/growth/EnhancementPopupBase.h"

#include "engine/animation/Animator.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Cards.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

void EnhancementPopupBase::OnInitialization() {
  InitializationUis({_executeButton, _consumeInfoPanel});
  _consumeInfoPanel->SetKind(ConsumeInfoPanel::CurrencyKind::Bell);
  for (MaterialSlot& slot : _itemHolders) slot.Initialization();
  _clickBlocker->SetActive(false);
}

void EnhancementPopupBase::Open(const CardRecord& card) {
  // Subscribed before SetData, so that data which arrive at once are not missed. First makes it a
  // single showing: a later SetData only refills the popup.
  _opening.Subscribe(FinishedSetDataObservable().First(), *this,
                     [this] { Common::PopUp().Custom(engine::Ref<PopUp>(*this)).Show(); });
  SetData(card);
}

engine::Routine EnhancementPopupBase::FlashMaterials(std::vector<engine::Ref<engine::Animator>> animations) {
  for (auto& animation : animations) {
    animation->SceneObject()->SetActive(true);
    animation->Restart();
    co_await engine::Seconds(0.1f);
  }
  // With three materials the effects start at 0, 0.1 and 0.2 seconds, and all are hidden at 1.5.
  co_await engine::Seconds(1.2f);
  HideMaterialAnimations();
}

void EnhancementPopupBase::HideMaterialAnimations() {
  for (MaterialSlot& slot : _itemHolders) slot.MaterialAnimation->SceneObject()->SetActive(false);
}
