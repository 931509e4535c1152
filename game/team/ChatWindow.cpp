/*
 * Hands out the chat window's data and screen, found by type.
 */
#include "game/team/ChatWindow.h"

#include "game/team/ChatData.h"
#include "game/team/ChatScreen.h"

REGISTER(ChatWindow);

// The leading :: names the class; inside ChatWindow the bare name means this method.
engine::Ref<::ChatData> ChatWindow::ChatData() { return GetData<::ChatData>(); }
engine::Ref<::ChatScreen> ChatWindow::ChatScreen() { return GetScreen<::ChatScreen>(); }
