#include "server/Dispatcher.h"

#include <algorithm>

#include "engine/files/Json.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "game/net/records/Response.h"
#include "server/Call.h"

namespace server {

using engine::Absent;

namespace {

// A client that came back to the title still sends the header of its old session, but nothing before the JSON.
std::string_view WithoutSessionId(std::string_view text, std::string_view sessionId) {
  if (text.starts_with(sessionId)) text.remove_prefix(sessionId.size());
  return text;
}

}  // namespace

Dispatcher::Dispatcher(const Options& options)
    : _content(options.ContentPath), _crypto(options.SecretKeyHex), _players(options.PlayersPath, _content.Newcomer) {}

Dispatcher::Reply Dispatcher::Answer(const std::string& path, const std::string& sessionId, std::string_view body) {
  std::lock_guard lock(_mutex);
  Reply reply{.Fault = TakeFault(path)};
  Call call{_content, _control.Scenario, _players, _address, sessionId, engine::DateTime::Now() + _ahead};
  call.Player = _players.FindBySession(sessionId);
  if (call.Player) call.Common = *std::exchange(_control.Common, {});
  Response answer = Run(call, path, body, reply.Fault);
  call.Common.ServerTime = call.Now.Format(TimeFormat);
  if (call.Player) call.Common.Header = call.Player->TakeHeaderChanges();
  answer.CommonResponse = Rec<CommonResponse>::New(std::move(call.Common));

  reply.SessionId = call.Player ? call.Player->SessionId : NewSessionId();
  std::string json = reply.Fault.IsEmpty ? "{}" : engine::Json::Write(answer, Absent::LeaveOut);
  reply.Body = reply.Fault.IsBroken ? "broken" : _crypto.Encrypt(reply.SessionId + json);
  return reply;
}

Fault Dispatcher::TakeFault(const std::string& path) {
  std::vector<Fault>& list = _control.FaultList;
  auto isMeant = [&](const Fault& fault) { return fault.Path.empty() || fault.Path == path; };
  auto found = std::find_if(list.begin(), list.end(), isMeant);
  if (found == list.end()) return {};
  Fault fault = *found;
  list.erase(found);
  return fault;
}

Response Dispatcher::Run(Call& call, const std::string& path, std::string_view body, const Fault& fault) {
  try {
    if (fault.ErrorCode != ErrorCodeKind{}) throw Refusal(fault.ErrorCode, fault.Message);
    return Apply(call, path, body);
  } catch (const Refusal& refusal) {
    return Refuse(call, refusal);
  } catch (const engine::ParseError& e) {
    engine::Log::Warning(std::string("a request cannot be read: ") + e.what());
    return Refuse(call, Refusal(ErrorCodeKind::InvalidRequest));
  } catch (const std::exception& e) {
    engine::Log::Error(path + ": " + e.what());
    return Refuse(call, Refusal(ErrorCodeKind::Critical));
  }
}

Response Dispatcher::Apply(Call& call, const std::string& path, std::string_view body) {
  Response answer;
  std::string text = _crypto.Decrypt(body);
  if (call.Player) call.Player->RecoverStamina(call.Now);
  if (const Action* action = ActionTable::Find(path)) {
    action->Run(call, WithoutSessionId(text, call.SessionId), answer);
  } else if (_unknownPaths.insert(path).second) {
    engine::Log::Warning(path + " has no rule yet; it is answered without a record");
  }
  if (call.Player) call.Player->Save();
  answer.ErrorResponse.Edit();
  return answer;
}

Response Dispatcher::Refuse(Call& call, const Refusal& refusal) const {
  if (call.Player) call.Player->Restore();
  call.Common = {};
  Response answer;
  ErrorResponse& error = answer.ErrorResponse.Edit();
  error.ErrorCode = refusal.Code;
  auto message = _content.ErrorMessages.find(refusal.Code);
  error.Message =
      refusal.Message.empty() && message != _content.ErrorMessages.end() ? message->second : refusal.Message;
  return answer;
}

std::string Dispatcher::Control(std::string_view json) {
  std::lock_guard lock(_mutex);
  ControlRequest control = _control;
  engine::Json::ReadInto(control, json);
  if (!control.Time.empty()) {
    auto time = engine::DateTime::Parse(std::exchange(control.Time, {}));
    if (!time) throw engine::ParseError("no such time");
    _ahead = *time - engine::DateTime::Now();
  }
  _control = std::move(control);
  return engine::Json::Write(_control, Absent::LeaveOut);
}

}  // namespace server
