/*
 * Makes the exchange's two popups, shows the screen, and hides the removal popup once the
 * controller reports that a rune came off.
 */
#include "game/rune/exchange/RuneExchangePopupScreen.h"

#include "game/rune/RuneController.h"
#include "game/rune/equip/RuneRemoveConfirmPopup.h"
#include "game/rune/exchange/RuneExchangeConfirmPopup.h"
#include "game/rune/exchange/RuneExchangeWindow.h"

REGISTER(RuneExchangePopupScreen);

void RuneExchangePopupScreen::OnInitialization() {
  // Turns the templates into the popups that the handler below uses.
  Make(RuneExchangeConfirmPopup, RuneRemoveConfirmPopup);
  RuneExchangeWindow::Of(*this).RuneController()->OnUnEquipRuneObservable().Subscribe(*this, [this] {
    if (RuneRemoveConfirmPopup->IsLive()) RuneRemoveConfirmPopup->Hide();
  });
  Show();
}
