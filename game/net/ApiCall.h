#pragma once
#include "engine/reflect/ClassInfo.h"
#include "engine/stream/Abandoned.h"
#include "game/net/ApiResult.h"
#include "game/net/ApiTicket.h"
#include "game/net/fwd.h"

// The part of ApiCall that does not depend on its record.
class AnyApiCall {
public:
  using RefusalCallback = engine::CallbackOf<const CorvaneServer::ErrorResponse&>;

  explicit AnyApiCall(std::shared_ptr<ApiTicket> ticket) : _ticket(std::move(ticket)) {}

  // The whole answer, for a second record beside the named one. Absent until it has come.
  engine::Rec<CorvaneServer::Response> Envelope() const;
  // For who must tell the failures apart. It takes no message off the screen.
  engine::Stream<ApiEnd::Kind> End() const;
  // False after a refusal that leaves the player where they are. After any other failure a message leads away, and the
  // stream fails as the call does.
  engine::Stream<bool> IsAccepted() const;

protected:
  engine::Stream<std::shared_ptr<void>> Records() const;
  // Answers and refusals as they come, for PostedCall::Unguarded.
  engine::Stream<std::shared_ptr<void>> Answers() const;
  void ReadRefusal(RefusalCallback callback) const;
  void WatchEnd(engine::Callback callback, bool isFailureOnly) const;

  std::shared_ptr<ApiTicket> _ticket;
};

// What Post returns: a facade hands it on as the ApiCall of its record.
template <class TRequest, class TResponse>
class PostedCall : public AnyApiCall {
public:
  PostedCall(std::shared_ptr<ApiTicket> ticket, TRequest request)
      : AnyApiCall(std::move(ticket)), _request(std::move(request)) {}

  // Without the guard, for an answer that is no envelope. It also speaks for refusals that are the caller's, and with
  // an absent answer for unreadable ones and ignored failures; a lost connection is an ErrorResponseException.
  engine::Stream<ApiResult<TRequest, TResponse>> Unguarded() const {
    return Answers().Select([request = _request](const std::shared_ptr<void>& answer) {
      ApiResult<TRequest, TResponse> result{{}, request};
      result.Response.Adopt(answer);
      return result;
    });
  }

private:
  TRequest _request;
};

// A call that is under way, whoever listens. Its answer counts only with code 0 and a TRecord in it; after any other
// end the player has been told why, unless the call was silent. ApiCall<> is for actions without a record of their own
// and gives the envelope.
//
// As a stream it speaks once with the record, or fails with engine::Abandoned, which logs nothing. `co_await call`
// gives the record, or ends the routine and those that wait for it. Handlers run in the order in which they were given.
template <class TRecord>
class ApiCall : public AnyApiCall, public engine::StreamMembers<ApiCall<TRecord>, engine::Rec<TRecord>> {
public:
  using Record = engine::Rec<TRecord>;

  template <class TRequest>
  ApiCall(const PostedCall<TRequest, CorvaneServer::Response>& posted) : AnyApiCall(posted) {
    _ticket->RecordName = engine::SimpleName<TRecord>();
  }

  // Subscribe, but the call can be handed on: a controller stores the answer and returns the call.
  ApiCall OnAnswer(engine::Component& owner, engine::Handler<Record> handler) const {
    AsStream().Subscribe(owner, std::move(handler));
    return *this;
  }
  // handler(const ErrorResponse&) reads the errors of Refusal::Caller, and the player is then shown nothing. An
  // empty callback counts as none.
  template <class F>
  ApiCall OnRefused(engine::Component& owner, F handler) const {
    ReadRefusal({owner, std::move(handler)});
    return *this;
  }
  // Every end but the answer: refused, unreadable, timed out, dropped.
  ApiCall OnFailed(engine::Component& owner, engine::Action handler) const {
    WatchEnd({owner, std::move(handler)}, true);
    return *this;
  }
  // Every end.
  ApiCall Finally(engine::Component& owner, engine::Action handler) const {
    WatchEnd({owner, std::move(handler)}, false);
    return *this;
  }
  // Until the call is over; released before any handler runs.
  ApiCall Holding(Hold hold) const {
    _ticket->Keep(std::move(hold));
    return *this;
  }

  // For a routine that goes on after a failure too: `if (auto record = co_await call.Try())`.
  engine::Stream<Record> Try() const {
    return AsStream().template Catch<engine::Abandoned>([](const engine::Abandoned&) {
      return engine::Merge(std::vector<engine::Stream<Record>>());  // ends at once
    });
  }

  engine::Stream<Record> AsStream() const {
    return Records().Select([](const std::shared_ptr<void>& found) {
      Record record;
      record.Adopt(found);
      return record;
    });
  }
};

template <class TRecord>
auto Await(const ApiCall<TRecord>& call) {
  return engine::AwaitValue(call.AsStream());
}
