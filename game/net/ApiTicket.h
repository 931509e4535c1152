#pragma once
#include <vector>

#include "engine/stream/Subject.h"
#include "game/framework/component/Hold.h"
#include "game/net/fwd.h"

// How a call has ended.
struct ApiEnd {
  enum class Kind {
    Answered,  // code 0 and the expected record
    Refused,   // with an error that is the caller's to read
    Noticed,   // refused; the player has read why, and stays
    Unusable,  // unreadable, without its record, or a failure that was to be ignored
    Lost,      // time-out, or the connection failed
    Dropped,   // never sent, or refused with an error that the server layer has reacted to
  };

  Kind How = Kind::Dropped;
  std::shared_ptr<void> Answer;  // the whole of it, when answered or refused
  std::shared_ptr<void> Record;  // the expected one
};

// What the queue and the callers of one call share.
class ApiTicket {
public:
  // The member of the envelope without which the answer is none; "" takes the whole answer as it is.
  std::string RecordName;
  // Else the player is shown the message.
  bool HasRefusalReader = false;

  // Speaks once, also to who comes later.
  engine::Stream<ApiEnd> End() const { return _end; }
  void Keep(Hold hold);
  // Whether it has the record; only then the call ends here.
  bool Accept(const std::shared_ptr<CorvaneServer::Response>& envelope);
  // Releases the holds, then tells.
  void Finish(const ApiEnd& end);

private:
  std::vector<Hold> _holds;
  engine::ResultSubject<ApiEnd> _end;
};
