#pragma once
#include "game/framework/edge/GlobalPanelBase.h"
#include "game/team/chat/fwd.h"

// Borrows the chat of the player's team while it is open.
class GlobalChatPanel : public GlobalPanelBase {
public:
  void OnShow() override;
  // None while there is no chat window.
  engine::Ref<::ChatScreen> ChatScreen();

protected:
  void OnSlidOut() override;

private:
  engine::Ref<::ChatScreen> _chatScreen;
  FIELDS_ON(GlobalPanelBase)
};
