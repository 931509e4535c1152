/*
 * Looks up the chat's data, controller and screen by their type. The leading :: is needed because
 * inside the class the bare name means the method.
 */
#include "game/team/chat/ChatWindow.h"

#include "game/team/chat/ChatController.h"
#include "game/team/chat/ChatData.h"
#include "game/team/chat/ChatScreen.h"

REGISTER(ChatWindow);

engine::Ref<::ChatData> ChatWindow::ChatData() { return GetData<::ChatData>(); }
engine::Ref<::ChatController> ChatWindow::ChatController() { return GetController<::ChatController>(); }
engine::Ref<::ChatScreen> ChatWindow::ChatScreen() { return GetScreen<::ChatScreen>(); }
