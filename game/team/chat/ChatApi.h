/*
 * Declares the chat's requests to the server, each as a typed call that the caller subscribes to.
 */
#pragma once
#include "game/net/ApiBase.h"

class ChatApi : public ApiBase {
public:
  // The answer carries no record, so the caller has to fetch the message list to get the post with
  // its id.
  ApiCall<> PostMessage(const CorvaneServer::ChatPostMessageRequest& request) const;
  ApiCall<> DeleteMessage(const CorvaneServer::ChatDeleteMessageRequest& request) const;
  ApiCall<CorvaneServer::ChatGetStampListResponse> GetStampList() const;

  // Polls: nothing shows while they run, nor when they fail.
  ApiCall<CorvaneServer::ChatGetMessageListResponse> GetMessageList(
      const CorvaneServer::ChatGetMessageListRequest& request) const;
  ApiCall<CorvaneServer::ChatGetUnreadCountResponse> GetUnreadCount() const;
};
