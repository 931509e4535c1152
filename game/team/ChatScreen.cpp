/*
 * Lends the chat screen to a panel of another window and takes it back on hiding, while the chat
 * data records whether it is open.
 */
#include "game/team/ChatScreen.h"

#include "game/core/StandIn.h"
#include "game/team/ChatData.h"
#include "game/team/ChatWindow.h"

REGISTER(ChatScreen);

// Stands in until there are messages: the layout says so in their place.
void ChatScreen::ShowPanel(const engine::Ref<engine::RectTransform>& parent) {
  StandIn("the messages of the team chat");
  Show();
  auto rectangle = RectTransform();
  rectangle->SetParent(parent, false);
  // The parent's pivot, a zero offset and the parent's size together make the screen cover the
  // panel.
  rectangle->SetPivot(parent->Pivot());
  rectangle->SetLocalPosition({0, 0, 0});
  rectangle->SetSize(parent->Rect().Size());
  auto chat = engine::As<ChatWindow>(RootWindow)->ChatData();
  chat->IsOpeningChatPanel.Set(true);
  // Opening the chat counts as having read everything.
  chat->UnreadCount.Set(0);
}

void ChatScreen::OnHide() {
  // Back under its own window, so the screen does not stay a child of the panel that borrowed it.
  Transform()->SetParent(RootWindow->Transform(), false);
  engine::As<ChatWindow>(RootWindow)->ChatData()->IsOpeningChatPanel.Set(false);
}
