/*
 * Moves the chat screen into this drawer when it opens, before the slide starts. Once slid out, it
 * hides the screen if that still hangs here, and resets the chat toggle.
 */
#include "game/framework/edge/GlobalChatPanel.h"

#include "game/framework/Common.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/framework/window/MainCanvas.h"
#include "game/team/chat/ChatScreen.h"
#include "game/team/chat/ChatWindow.h"

REGISTER(GlobalChatPanel);

engine::Ref<::ChatScreen> GlobalChatPanel::ChatScreen() {
  // An empty result is not kept, so the next call looks again.
  if (!_chatScreen) {
    if (auto window = Common::MainCanvas().ChatWindow()) _chatScreen = window->ChatScreen();
  }
  return _chatScreen;
}

void GlobalChatPanel::OnShow() {
  if (auto screen = ChatScreen()) screen->ShowPanel(RectTransform());
  GlobalPanelBase::OnShow();
}

void GlobalChatPanel::OnSlidOut() {
  // The panel of home may have borrowed it meanwhile.
  if (auto screen = ChatScreen(); screen && screen->Transform()->Parent() == Transform()) screen->Hide();
  Menu().ResetChatToggle();
}
