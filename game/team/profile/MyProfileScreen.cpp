/*
 * Starts loading the profile as soon as the screen is initialized and reports ready when that call
 * ends, which in turn makes the window ready.
 */
#include "game/team/profile/MyProfileScreen.h"

#include "game/framework/window/WindowBase.h"
#include "game/team/profile/MyProfileController.h"
#include "game/team/profile/MyProfilePanel.h"

REGISTER(MyProfileScreen);

void MyProfileScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_myProfilePanel});
  RootWindow->GetController<MyProfileController>()->GetMyProfile().Finally(*this, [this] { SetIsReady(true); });
}

void MyProfileScreen::OnShow() { _myProfilePanel->Show(); }
