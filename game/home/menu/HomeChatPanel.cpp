/*
 * Borrows the shared chat screen for a sliding panel at home. OnShow takes the screen under this
 * panel and slides in; Hide slides out and then gives it up. Whether the panel still has the chat
 * is read from the screen's parent, since others can take it.
 */
#include "game/home/menu/HomeChatPanel.h"

#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/team/chat/ChatScreen.h"
#include "game/team/chat/ChatWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(HomeChatPanel);

void HomeChatPanel::OnInitialization() {
  _closeButton->Initialization();
  _closeButton->Hide();
  _closeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Hide(); });
  // The drawer of the frame may borrow the chat in its turn.
  engine::UpdateOf(*_closeButton).Subscribe(*this, [this] {
    if (!HasChatScreen()) Hide();
  });
}

void HomeChatPanel::OnShow() {
  if (!_chatScreen) _chatScreen = Common::MainCanvas().ChatWindow()->ChatScreen();
  _chatScreen->ShowPanel(RectTransform());
  _closeButton->Show();
  _slide.Start(*this, _openPositionX, _animationTime, {*this, [this] { Transform()->MoveLast(); }});
}

void HomeChatPanel::Hide() {
  _closeButton->Hide();
  // The chat is given up after the slide, so the panel does not move out empty.
  _slide.Start(*this, _closePositionX, _animationTime, {*this, [this] { ReturnChatScreen(); }});
}

// Turns false as soon as hiding starts, not when the slide ends.
bool HomeChatPanel::IsOpen() const { return _closeButton->IsLive(); }

bool HomeChatPanel::HasChatScreen() const { return _chatScreen && _chatScreen->Transform()->Parent() == Transform(); }

void HomeChatPanel::ReturnChatScreen() {
  // Skipped if another owner has the screen by now, as hiding it would close the chat there.
  if (HasChatScreen()) _chatScreen->Hide();
}
