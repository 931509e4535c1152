#include "game/net/ApiCall.h"

#include "engine/app/App.h"
#include "game/core/define/Api.h"
#include "game/net/ErrorResponseException.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Response.h"

engine::Rec<CorvaneServer::Response> AnyApiCall::Envelope() const {
  engine::Rec<CorvaneServer::Response> envelope;
  _ticket->End().Subscribe(engine::App::Owner(), [&](const ApiEnd& end) { envelope.Adopt(end.Answer); }).Dispose();
  return envelope;
}

engine::Stream<ApiEnd::Kind> AnyApiCall::End() const {
  return _ticket->End().Select([](const ApiEnd& end) { return end.How; });
}

engine::Stream<bool> AnyApiCall::IsAccepted() const {
  return End().Select([](ApiEnd::Kind end) {
    using enum ApiEnd::Kind;
    if (end != Answered && end != Refused && end != Noticed) throw engine::Abandoned();
    return end == Answered;
  });
}

engine::Stream<std::shared_ptr<void>> AnyApiCall::Records() const {
  return _ticket->End().Select([](const ApiEnd& end) {
    if (end.How != ApiEnd::Kind::Answered) throw engine::Abandoned();
    return end.Record;
  });
}

engine::Stream<std::shared_ptr<void>> AnyApiCall::Answers() const {
  _ticket->HasRefusalReader = true;
  return _ticket->End()
      .Where([](const ApiEnd& end) { return end.How != ApiEnd::Kind::Dropped && end.How != ApiEnd::Kind::Noticed; })
      .Select([](const ApiEnd& end) {
        if (end.How == ApiEnd::Kind::Lost) throw ErrorResponseException(Define::Api::Error::ServerError);
        return end.Answer;
      });
}

void AnyApiCall::ReadRefusal(RefusalCallback callback) const {
  if (!callback) return;
  _ticket->HasRefusalReader = true;
  _ticket->End().Subscribe(engine::App::Owner(), [callback](const ApiEnd& end) {
    if (end.How != ApiEnd::Kind::Refused) return;
    callback(*static_cast<const CorvaneServer::Response*>(end.Answer.get())->ErrorResponse);
  });
}

void AnyApiCall::WatchEnd(engine::Callback callback, bool isFailureOnly) const {
  _ticket->End().Subscribe(engine::App::Owner(), [=](const ApiEnd& end) {
    if (!isFailureOnly || end.How != ApiEnd::Kind::Answered) callback();
  });
}
