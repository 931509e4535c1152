#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/team/chat/fwd.h"

// Is never opened itself: it keeps the chat of the player's team and lends its screen to the panels that show it.
class ChatWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  engine::Ref<::ChatData> ChatData();
  engine::Ref<::ChatController> ChatController();
  engine::Ref<::ChatScreen> ChatScreen();
  FIELDS_ON(WindowBase)
};
