/*
 * Wires the destination buttons of the drawer. A tap becomes a TransitionCode for the window
 * manager and closes the drawer, while the server's data enables or disables some of the buttons.
 * After the slide out, the menu toggle is set back.
 */
#include "game/framework/edge/GlobalMenuPanel.h"

#include "game/framework/Common.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(GlobalMenuPanel);

engine::Stream<TransitionCode> GlobalMenuPanel::GlobalMenuButtonHolder::OnClickAsObservable() const {
  // The code is captured by value, because the holder may be gone when a tap comes:
  // OnInitialization loops over temporary copies.
  return Button->OnEnabledClickAsObservable().Select([code = ::TransitionCode(TransitionCode)] { return code; });
}

void GlobalMenuPanel::GlobalMenuButtonHolder::SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data) {
  Button->SetInteractable(data->StateKind == CorvaneServer::CommonButtonStateKind::Enabled);
}

void GlobalMenuPanel::OnInitialization() {
  GlobalPanelBase::OnInitialization();
  const MenuButtons& to = _buttons;
  for (const GlobalMenuButtonHolder& holder : {to.Home, to.Sabbath, to.Quest, to.Dress, to.Story, to.Character, to.Room,
                                               to.Gacha, to.Shop, to.Team, to.Other}) {
    holder.Button->Initialization();
    holder.OnClickAsObservable().Subscribe(*this, [this](const ::TransitionCode& code) {
      Common::Window().Leave(code);
      Hide();
    });
  }
}

// Home, Dress, Character, Team and Other are not governed by this data.
void GlobalMenuPanel::SetButtonData(const engine::Rec<CorvaneServer::HomeButtonsResponse>& data) {
  _buttons.Sabbath.SetData(data->Sabbath);
  _buttons.Quest.SetData(data->Quest);
  _buttons.Story.SetData(data->Story);
  _buttons.Room.SetData(data->Room);
  _buttons.Gacha.SetData(data->Gacha);
  _buttons.Shop.SetData(data->Shop);
}

// A drawer closed by its own button or a destination leaves the toggle Selected, and from there
// SwitchPanel would not open it again.
void GlobalMenuPanel::OnSlidOut() { Menu().MenuToggleButton()->SetState(ToggleButton::ToggleButtonState::Default); }
