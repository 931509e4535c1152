#include "game/services/SinglePopupScreen.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"

REGISTER(SinglePopupScreen);

void SinglePopupScreen::OnInitialization() {
  _popup = AddCorvaneBehaviour(_popup, Transform());
  _closing.Subscribe(_popup->HideObservable(), *this, [this] { RootWindow->Close(); });
}

void SinglePopupScreen::OnShow() { Common::PopUp().Custom(_popup).Show(); }
