/*
 * Swaps two buttons, so that the interface can be hidden and brought back. Their clicks go to the
 * whole window.
 */
#include "game/home/room/RoomFooterPanel.h"

#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RoomFooterPanel);

void RoomFooterPanel::OnInitialization() {
  InitializationUis({_uiHideButton, _uiShowButton});
  _uiHideButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { RootWindow->Hide(); });
  _uiShowButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { RootWindow->Show(); });
}

void RoomFooterPanel::OnShow() {
  _uiHideButton->Show();
  ShowAnimation();
  _uiShowButton->Hide();
}

void RoomFooterPanel::Hide() {
  // The base class hides the panel only after the animation, which could not be seen otherwise.
  HideAnimation({*this, [this] { SimplePanel::Hide(); }});
  _uiHideButton->Hide();
  _uiShowButton->Show();
}
