/*
 * Lists the direct messages of the content that the player has not read, and marks one as read.
 * The marks are kept in the player's state under the message id as text.
 */
#include "game/core/define/Api.h"
#include "server/Call.h"

namespace server {

namespace {

DirectMessageGetResponse GetMessages(Call& call) {
  DirectMessageGetResponse unread;
  if (!call.Scenario.HasDirectMessages) return unread;
  for (const DirectMessageResponse& message : call.Content.DirectMessageList) {
    if (call.State().ReadDirectMessages.contains(std::to_string(message.DirectMessageId))) continue;
    unread.DirectMessageList.push_back(Rec<DirectMessageResponse>::New(message));
  }
  return unread;
}

void ReadMessage(Call& call, const DirectMessageReadRequest& request) {
  // Marking twice changes nothing, and the id is not compared with the content.
  call.State().ReadDirectMessages[std::to_string(request.DirectMessageId)] = true;
}

const ActionTable directMessageActions{
    {Define::Api::DirectMessage::Get, GetMessages},
    {Define::Api::DirectMessage::Read, ReadMessage},
};

}  // namespace

}  // namespace server
