/*
 * Moves one shared chat screen between its own window and the panel that wants to show it.
 * ShowPanel hangs it into the panel, asks the controller for posts and stamps, and marks the chat
 * as open in ChatData. OnHide empties the posts and undoes the rest through HidePanel.
 */
#include "game/team/chat/ChatScreen.h"

#include "game/framework/window/WindowBase.h"
#include "game/team/chat/ChatController.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatPostPanel.h"

REGISTER(ChatScreen);

void ChatScreen::OnInitialization() {
  _chatData = RootWindow->GetData<ChatData>();
  _chatController = RootWindow->GetController<ChatController>();
  SetParentAndRootAndInitializationUis(*this, {_chatPostPanel});
}

void ChatScreen::ShowPanel(const engine::Ref<engine::RectTransform>& parent) {
  Show();
  Setup(parent);
  _chatController->GetPostAndStamp();
  _chatPostPanel->Show();
  _chatData->IsOpeningChatPanel.Set(true);
  _chatData->UnreadCount.Set(0);
}

void ChatScreen::Setup(const engine::Ref<engine::RectTransform>& parent) {
  auto rectangle = RectTransform();
  rectangle->SetParent(parent, false);
  rectangle->MoveFirst();  // beneath the panel's own buttons
  rectangle->SetPivot(parent->Pivot());
  // Anchors in opposite corners and a size of zero make the screen fill its parent and follow its
  // size.
  rectangle->SetAnchorMin({0, 0});
  rectangle->SetAnchorMax({1, 1});
  rectangle->SetSize({0, 0});
  rectangle->SetAnchoredPosition({0, 0});
}

void ChatScreen::OnHide() {
  // An empty answer replaces the posts, so the next opening does not begin with those of the last
  // one.
  _chatData->PostList.Set(engine::Rec<CorvaneServer::ChatGetMessageListResponse>::New());
  HidePanel();
}

void ChatScreen::HidePanel() {
  Transform()->SetParent(RootWindow->Transform(), false);
  _chatPostPanel->Refresh();
  _chatPostPanel->Hide();
  _chatData->IsOpeningChatPanel.Set(false);
}
