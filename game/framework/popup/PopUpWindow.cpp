#include "game/framework/popup/PopUpWindow.h"

#include "game/framework/component/DeclaredType.h"
#include "game/framework/popup/CommonPopUpScreen.h"

REGISTER(PopUpWindow);

void PopUpWindow::OnShow() { CommonPopUpScreen()->Show(); }

engine::Ref<::CommonPopUpScreen> PopUpWindow::CommonPopUpScreen() { return GetScreen<::CommonPopUpScreen>(); }

engine::Ref<::CardPopupController> PopUpWindow::CardPopupController() {
  return AsDeclared<::CardPopupController>(GetController("CardPopupController"));
}

engine::Ref<::ProfilePopupController> PopUpWindow::ProfilePopupController() {
  return AsDeclared<::ProfilePopupController>(GetController("ProfilePopupController"));
}

engine::Ref<::RuneController> PopUpWindow::RuneController() {
  return AsDeclared<::RuneController>(GetController("RuneController"));
}
