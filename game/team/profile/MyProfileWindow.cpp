/*
 * Ties the profile screen to the window's life: readiness comes from the screen, and showing adds
 * the menu, header and title around it.
 */
#include "game/team/profile/MyProfileWindow.h"

#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/team/profile/MyProfileData.h"
#include "game/team/profile/MyProfileScreen.h"

REGISTER(MyProfileWindow);

void MyProfileWindow::OnInitialization() {
  SetReturn();
  // Readiness is passed on rather than set at once, so the window waits for the profile call.
  GetScreen<MyProfileScreen>()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
}

void MyProfileWindow::OnShow() {
  GetScreen<MyProfileScreen>()->Show();
  Common::MainCanvas().Edge()->SetMenu(true).SetHeaderDefault().SetTitle(Define::WindowTitle::MyProfile).Show();
}

void MyProfileWindow::Return() {
  Common::Window()
      .SetTransition(Define::Transition::HorizontalLOut, Define::Transition::HorizontalLIn)
      .Transit(TransitionCode(Define::TransitionCode::Root::Other));
}

// Hands card widgets the same data object that the profile uses, so the favourite popup and its
// grid share one card list and selection.
engine::Ref<ICardListData> MyProfileWindow::CardListData() { return GetData<MyProfileData>(); }
