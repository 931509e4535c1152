/*
 * Confirms the removal of a rune against its price in Bell. SetTargetRune has to come first: it
 * stores the rune, shows it with the price and enables the button only if the player has enough.
 * Execute then sends the removal through the controller that the window offers.
 */
#include "game/rune/equip/RuneRemoveConfirmPopup.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/RuneController.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneRemoveConfirmPopup);

void RuneRemoveConfirmPopup::OnInitialization() {
  InitializationUis({_removeRunePanel, _bellInfoPanel, _executeButton});
  _bellInfoPanel->SetKind(ConsumeInfoPanel::CurrencyKind::Bell);
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, Execute()); });
}

RuneRemoveConfirmPopup& RuneRemoveConfirmPopup::SetTargetRune(const RuneRecord& rune) {
  _targetRune = rune;
  _removeRunePanel->SetRuneData(rune);
  _bellInfoPanel->SetValue(rune->UnequipBellCost, Common::Data().User().Bell.Value());
  // Asked after SetValue, since IsNotEnough judges by the price and the Bell set there.
  _executeButton->SetInteractable(!_bellInfoPanel->IsNotEnough());
  return *this;
}

engine::Routine RuneRemoveConfirmPopup::Execute() {
  // Held across the awaited call, so that a second press does not send the removal twice.
  Hold lock = Hold::Button(_executeButton);
  // A window with a card controller removes the rune through that one; in others the
  // RuneController does it.
  if (engine::Ref<CardController> cards = CardHost::Controller(RootWindow)) {
    co_await cards->UnEquipRune(_targetRune);
  } else {
    co_await RootWindow->GetController<RuneController>()->UnEquipRune(_targetRune);
  }
  // The rune is off by now. SetTargetRune sets the button anew for the next one.
  _executeButton->SetInteractable(false);
}
