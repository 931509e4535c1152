#pragma once
#include "engine/stream/Subject.h"
#include "game/framework/component/DataBase.h"

// What the chat of the player's team tells those who open it.
class ChatData : public DataBase {
public:
  engine::Rx<bool> IsTeamMember;
  engine::Rx<int> UnreadCount;
  engine::Rx<bool> IsOpeningChatPanel;
  FIELDS_ON(DataBase)
};
