/*
 * Drives the foot of the chat from the single value InputState. Buttons and the message panel set
 * that value, and the subscription made in OnInitialization answers a change by fitting the
 * height, swapping field and stamps and rebuilding the layout of the post panel. Once something is
 * sent, the post panel calls back here to empty the field or scroll down.
 */
#include "game/team/chat/ChatInputPanel.h"

#include "engine/ui/LayoutGroups.h"
#include "game/core/define/Chat.h"
#include "game/team/chat/ChatMessageInputPanel.h"
#include "game/team/chat/ChatPostPanel.h"
#include "game/team/chat/ChatPostScroller.h"
#include "game/team/chat/ChatStampInputPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(ChatInputPanel);

void ChatInputPanel::OnInitialization() {
  _scroller = PostPanel().PostScroller();
  SetParentAndRootAndInitializationUis(
      *this, {_stampInputPanel, _messageInputPanel, _stampToggleButton, _hideStampPanelButton});
  _stampToggleButton->OnClickAsObservable().Subscribe(*this, [this] { SwitchStampAvailability(); });
  _hideStampPanelButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    InputState.Set(ChatInputState::Default);
    RefreshStamp();
  });
  InputState.Subscribe(*this, [this] {
    // Asked before the height changes: a taller foot leaves the posts less room, and a list that
    // stood at its end might no longer count as there.
    const bool isAtBottom = _scroller->IsLive() && _scroller->IsBottom(Define::Chat::IsBottomRange);
    SetPanelHeight();
    SwitchMessageAndStamp();
    // At once, so that no frame shows the posts by their old height.
    PostPanel().SceneObject()->Get<engine::LayoutGroup>()->Rebuild();
    if (isAtBottom) _scroller->JumpToBottom();
  });
}

ChatPostPanel& ChatInputPanel::PostPanel() const { return *engine::As<ChatPostPanel>(Parent); }

void ChatInputPanel::OnShow() {
  ShowUis({_messageInputPanel, _stampToggleButton});
  _hideStampPanelButton->Hide();
}

void ChatInputPanel::Refresh() { _messageInputPanel->Refresh(); }

// Leaves InputState alone, so a caller that closes the stamps has to set the state as well.
void ChatInputPanel::RefreshStamp() {
  _stampInputPanel->Refresh();
  _stampToggleButton->SetState(ToggleButton::ToggleButtonState::Default);
  _hideStampPanelButton->Hide();
}

void ChatInputPanel::SwitchStampAvailability() {
  // Worked out before Set, since afterwards the state no longer tells which way the toggle went.
  bool opens = InputState.Value() != ChatInputState::StampSelecting;
  InputState.Set(opens ? ChatInputState::StampSelecting : ChatInputState::Default);
  _hideStampPanelButton->SetVisible(opens);
}

void ChatInputPanel::SetPanelHeight() {
  float height =
      InputState.Value() == ChatInputState::MessageInputing ? _messagePreferredHeight : _defaultPreferredHeight;
  _inputLayoutElement->SetMinHeight(height);
  _inputLayoutElement->SetPreferredHeight(height);
}

void ChatInputPanel::SwitchMessageAndStamp() {
  bool showsStamps = InputState.Value() == ChatInputState::StampSelecting;
  // Only opening the stamps folds the field; on the way to MessageInputing it must stay unfolded.
  if (showsStamps) _messageInputPanel->SetDefaultInputPanelView();
  _stampInputPanel->SetVisible(showsStamps);
  PostPanel().SetStampsVisible(showsStamps);
}

void ChatInputPanel::SetInputFieldText(const std::string& text) { _messageInputPanel->SetInputFieldText(text); }

void ChatInputPanel::GiveMessageBack(const std::string& text) {
  if (_messageInputPanel->IsEmpty()) SetInputFieldText(text);
}

void ChatInputPanel::ExecuteSendMessageComplete() {
  _messageInputPanel->ExecuteComplete();
  _scroller->JumpToBottom();
}

void ChatInputPanel::ExecuteSendStampComplete() { _scroller->JumpToBottom(); }
