#pragma once
#include "engine/stream/Subject.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Chat.h"

// The chat of the player's team, for its views and for the buttons that open it.
class ChatData : public DataBase {
public:
  static constexpr int NoPostId = 1;  // the server's ids begin above it

  // Oldest first; changed in place and announced. It never holds a post that the server has not confirmed.
  engine::Rx<engine::Rec<CorvaneServer::ChatGetMessageListResponse>> PostList;
  engine::Rx<engine::Rec<CorvaneServer::ChatGetStampListResponse>> StampList;
  engine::Rx<bool> IsTeamMember;
  engine::Rx<int> UnreadCount;
  engine::Rx<CorvaneServer::ChatStampCategoryKind> CurrentStampKind;
  engine::Rx<bool> IsOpeningChatPanel;

  int EarliestPostId = NoPostId, LatestPostId = NoPostId;  // of PostList
  CorvaneServer::ChatGetMessageKind ChatGetMessageKind{};  // of the last list that was answered
  bool GetNextPostWithUpdate = false;                      // the last Next answer brought a new post
  bool IsWaitingPostResponse = false;                      // from an own post until the list after it
  FIELDS_ON(DataBase)
};
