/*
 * Ends a call, either through Accept when the answer holds the expected record or directly through
 * Finish, and lets go of what was held for it.
 */
#include "game/net/ApiTicket.h"

#include "game/net/records/Response.h"

void ApiTicket::Keep(Hold hold) {
  // After the end the list is not emptied by a regular Finish any more, so a late hold is not
  // stored.
  if (!_end.HasValue()) _holds.push_back(std::move(hold));
}

bool ApiTicket::Accept(const std::shared_ptr<CorvaneServer::Response>& envelope) {
  std::shared_ptr<void> record = envelope;
  if (RecordName == "Response") {
    if (!envelope->CommonResponse.Has()) return false;
  } else if (!RecordName.empty()) {
    const engine::FieldInfo* member = engine::DescribeRecord<CorvaneServer::Response>().Find(RecordName);
    // An unknown name leaves the record null, and the ticket then stays open.
    record = member ? member->Type->Holder(member->In(envelope.get())) : nullptr;
  }
  if (record) Finish({ApiEnd::Kind::Answered, envelope, record});
  return record != nullptr;
}

void ApiTicket::Finish(const ApiEnd& end) {
  _holds.clear();
  _end.Set(end);
}
