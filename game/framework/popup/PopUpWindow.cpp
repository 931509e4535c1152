/*
 * Opens the common popup screen whenever the window is shown, and looks up that screen and the
 * controllers anew with each call, keeping no reference here.
 */
#include "game/framework/popup/PopUpWindow.h"

#include "game/card/core/CardPopupController.h"
#include "game/framework/popup/CommonPopUpScreen.h"
#include "game/rune/RuneController.h"
#include "game/team/profile/ProfilePopupController.h"

REGISTER(PopUpWindow);

void PopUpWindow::OnShow() { CommonPopUpScreen()->Show(); }

// The leading :: is needed because inside the class the plain name means this method.
engine::Ref<::CommonPopUpScreen> PopUpWindow::CommonPopUpScreen() { return GetScreen<::CommonPopUpScreen>(); }

engine::Ref<::CardPopupController> PopUpWindow::CardPopupController() { return GetController<::CardPopupController>(); }

engine::Ref<::ProfilePopupController> PopUpWindow::ProfilePopupController() {
  return GetController<::ProfilePopupController>();
}

engine::Ref<::RuneController> PopUpWindow::RuneController() { return GetController<::RuneController>(); }
