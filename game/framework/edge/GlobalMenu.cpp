/*
 * Runs the strip of buttons and its two drawers, of which a toggle's tap opens one and closes the
 * other. OnInitialization prepares the parts, then subscribes to server data, taps and chat state.
 * Taps on the toggles go through SwitchPanel, while the panels themselves set the toggles back
 * once they have slid out. The chat state decides the badge and whether the chat toggle is
 * enabled. Show and Hide slide the strip along x; the Force variants switch it at once.
 */
#include "game/framework/edge/GlobalMenu.h"

#include "engine/text/RichText.h"
#include "game/core/define/Chat.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeSlide.h"
#include "game/framework/edge/GlobalChatPanel.h"
#include "game/framework/edge/GlobalMenuPanel.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowManager.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(GlobalMenu);

using ToggleState = ToggleButton::ToggleButtonState;

namespace {

// A toggle is told of a tap before it switches itself.
void SwitchPanel(const ToggleButton& toggle, CorvaneBehaviour& panel, CorvaneBehaviour& other) {
  // Panel and toggle must agree before anything happens. While a panel slides out it is still
  // active but its toggle may already be Default, and a tap then neither opens nor closes it.
  bool isOpen = panel.SceneObject()->IsActiveSelf();
  if (!isOpen && toggle.State() == ToggleState::Default) {
    panel.Show();
    other.Hide();
  } else if (isOpen && toggle.State() == ToggleState::Selected) {
    panel.Hide();
  }
}

}  // namespace

void GlobalMenu::OnInitialization() {
  _homeMenuPopup = AddCorvaneBehaviour(_homeMenuPopupPrefab, Transform()->Parent());
  // The parts come before HideGlobalPanels, because closing a drawer uses the close button and the
  // resting position that its own initialization sets up.
  for (engine::Ref<CorvaneBehaviour> part : std::initializer_list<engine::Ref<CorvaneBehaviour>>{
           _menuPanel, _chatPanel, _backButton, _menuToggleButton, _chatToggleButton, _helpButton, _settingButton}) {
    part->Initialization();
  }
  HideGlobalPanels();
  _menuToggleButton->Transform()->MoveLast();
  Common::Data().HomeButtons.Subscribe(*this, [this](const engine::Rec<CorvaneServer::HomeButtonsResponse>& data) {
    // Without a response the buttons keep the state they have.
    if (data.Has()) _menuPanel->SetButtonData(data);
  });
  SubscribeButtons();
  FollowChat();
  _defaultPosition = {0, RectTransform()->AnchoredPosition().y};
}

void GlobalMenu::SubscribeButtons() {
  _backButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    HideGlobalPanels();
    _onClickBackButtonSubject.Next();
  });
  _menuToggleButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { SwitchPanel(*_menuToggleButton, *_menuPanel, *_chatPanel); });
  _chatToggleButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { SwitchPanel(*_chatToggleButton, *_chatPanel, *_menuPanel); });
  _chatToggleButton->OnDisabledClickAsObservable().Subscribe(
      *this, [] { Common::PopUp().Info(Define::Chat::DisablePopupText).Show(); });
  _helpButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    HideGlobalPanels();
    Common::Window().Add(Define::Window::WindowKind::Help);
  });
  _settingButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    HideGlobalPanels();
    Common::PopUp().Custom(_homeMenuPopup).Show();
  });
}

engine::Ref<::ChatData> GlobalMenu::ChatData() {
  if (!_chatData) {
    if (auto window = Common::MainCanvas().ChatWindow()) _chatData = window->ChatData();
  }
  return _chatData;
}

void GlobalMenu::FollowChat() {
  auto chat = ChatData();
  // The callbacks below use _chatData without a check, since they are subscribed only once it is
  // set.
  if (!chat) return;
  chat->IsTeamMember.Subscribe(*this, [this](bool isMember) {
    ShowUnreadCount(isMember ? _chatData->UnreadCount.Value() : 0);
    // Leaving the team closes an open chat drawer; ResetChatToggle then disables the toggle at
    // once, without waiting for the slide.
    if (!isMember && _chatPanel->SceneObject()->IsActiveSelf()) _chatPanel->Hide();
    ResetChatToggle();
  });
  chat->UnreadCount.Subscribe(*this, [this](int count) {
    if (_chatData->IsTeamMember.Value()) ShowUnreadCount(count);
  });
  chat->IsOpeningChatPanel.Subscribe(*this, [this](bool isOpening) {
    if (isOpening) ShowUnreadCount(0);
  });
}

void GlobalMenu::ShowUnreadCount(int count) {
  constexpr int most = 99;
  _chatBadgeObject->SetActive(count > 0);
  // 99 shows as 99 and 100 as 99+; at 0 the badge is off, so its text does not matter.
  _chatBadgeText->SetText(count > most ? std::to_string(most) + "+" : std::to_string(count));
}

void GlobalMenu::ResetChatToggle() {
  auto chat = ChatData();
  _chatToggleButton->SetState(chat && chat->IsTeamMember.Value() ? ToggleState::Default : ToggleState::DefaultDisabled);
}

void GlobalMenu::Show() {
  ShowParts();
  Slide(_showMenuX, [] {});
}

void GlobalMenu::ForceShow() {
  // A Hide still sliding would otherwise reach its end and switch off the strip just shown.
  _disposable.Clear();
  Place(_showMenuX);
  ShowParts();
}

void GlobalMenu::ShowParts() {
  _backButton->Show();
  _menuToggleButton->Show();
  _chatToggleButton->Show();
  _helpButton->Show();
  _settingButton->Show();
  // A drawer may have stayed open through a change of screens.
  if (!_menuPanel->SceneObject()->IsActiveSelf()) _menuToggleButton->SetState(ToggleState::Default);
  // An open drawer keeps its toggle Selected; with Default, SwitchPanel would ignore the tap meant
  // to close it.
  if (!_chatPanel->SceneObject()->IsActiveSelf()) ResetChatToggle();
  ScreenBase::Show();
}

void GlobalMenu::Hide() {
  Slide(_hideMenuX, [this] { ScreenBase::Hide(); });
}

void GlobalMenu::Slide(float target, engine::Action end) {
  // The slide starts from where the strip is, so a Show during a Hide turns around at, say, x -25
  // without a jump.
  EdgeSlide::Start(
      _disposable, *this, RectTransform()->AnchoredPosition().x, target, _animationTime, [this](float x) { Place(x); },
      [=, this] {
        Place(target);
        end();
      });
}

void GlobalMenu::Place(float x) { RectTransform()->SetAnchoredPosition(_defaultPosition + engine::Vec2{x, 0}); }

void GlobalMenu::ForceHide() {
  HideGlobalPanels();
  ScreenBase::Hide();
}

void GlobalMenu::ForceSetVisible(bool visible) { visible ? ForceShow() : ForceHide(); }

void GlobalMenu::HideGlobalPanels() {
  _menuPanel->Hide();
  _chatPanel->Hide();
}
