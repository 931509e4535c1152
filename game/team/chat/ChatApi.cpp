/*
 * Maps each chat action to its endpoint and hands back the call, to which the caller adds its
 * handlers. Posting, deleting and the stamp list are ordinary requests, while the message list and
 * the unread count are marked as polls.
 */
#include "game/team/chat/ChatApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Chat.h"

ApiCall<> ChatApi::PostMessage(const CorvaneServer::ChatPostMessageRequest& request) const {
  return Server().Post(Define::Api::ChatAction::PostMessage, request);
}

ApiCall<> ChatApi::DeleteMessage(const CorvaneServer::ChatDeleteMessageRequest& request) const {
  return Server().Post(Define::Api::ChatAction::DeleteMessage, request);
}

ApiCall<CorvaneServer::ChatGetStampListResponse> ChatApi::GetStampList() const {
  return Server().Post(Define::Api::ChatAction::GetStampList);
}

ApiCall<CorvaneServer::ChatGetMessageListResponse> ChatApi::GetMessageList(
    const CorvaneServer::ChatGetMessageListRequest& request) const {
  // SetPolling has to stand before Post, because Post already gives the finished call.
  return Server().SetPolling().Post(Define::Api::ChatAction::GetMessageList, request);
}

ApiCall<CorvaneServer::ChatGetUnreadCountResponse> ChatApi::GetUnreadCount() const {
  return Server().SetPolling().Post(Define::Api::ChatAction::GetUnreadCount);
}
