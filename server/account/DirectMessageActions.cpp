/*
 * Lists the direct messages a player has not read and keeps a mark for each one read. The texts
 * are catalogue rows, the marks belong to the player, and the answer is the rows without a mark.
 */
#include "game/core/define/Api.h"
#include "game/net/records/Account.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/World.h"

namespace server {

namespace {

struct DirectMessageRow {
  int Id = 0;
  DirectMessageKind Kind{};
  std::string Title, Message;
  FIELDS(Id, Kind, Title, Message)
};
const Table<DirectMessageRow> directMessageTable("account/direct_messages");

// Keyed by the row's Id as decimal text. GetMessages tests only for the key and not for the value.
struct ReadMessages {
  std::map<std::string, bool> ById;
  FIELDS(ById)
};

DirectMessageGetResponse GetMessages(Call& call) {
  DirectMessageGetResponse unread;
  if (!call.World.Scenario.HasDirectMessages) return unread;
  for (const DirectMessageRow& row : call.Catalogue.All<DirectMessageRow>()) {
    if (call.Mine<ReadMessages>().ById.contains(std::to_string(row.Id))) continue;
    unread.DirectMessageList.emplace_back().Edit() = {row.Id, row.Kind, row.Title, row.Message};
  }
  return unread;
}

void ReadMessage(Call& call, const DirectMessageReadRequest& request) {
  // The row is not used: looking it up checks the id before a mark is stored.
  call.Catalogue.Get<DirectMessageRow>(request.DirectMessageId);
  call.Edit<ReadMessages>().ById[std::to_string(request.DirectMessageId)] = true;
}

const ActionTable directMessageActions{
    {Define::Api::DirectMessage::Get, GetMessages},
    {Define::Api::DirectMessage::Read, ReadMessage},
};

}  // namespace

}  // namespace server
