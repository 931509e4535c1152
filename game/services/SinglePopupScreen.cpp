/*
 * Ties a window to its popup: initialization makes the popup and listens for its hiding, and
 * showing the screen opens it.
 */
#include "game/services/SinglePopupScreen.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"

REGISTER(SinglePopupScreen);

void SinglePopupScreen::OnInitialization() {
  Make(_popup);
  // Subscribed before the popup is ever shown, so no hiding is missed.
  _closing.Subscribe(_popup->HideObservable(), *this, [this] { RootWindow->Close(); });
}

void SinglePopupScreen::OnShow() { Common::PopUp().Custom(_popup).Show(); }
