/*
 * Decrypts the body of a request, runs the action that its path names inside one transaction of
 * the world, and encrypts the JSON of the result. A rule fails by throwing: the exception first
 * leaves the transaction, which undoes the changes, and then becomes an error answer. Sessions,
 * last words and pending faults are kept in memory beside the store and have no rollback, so they
 * change outside the transaction. The private methods expect the public ones to hold the mutex.
 */
#include "server/Dispatcher.h"

#include <algorithm>

#include "engine/files/Log.h"
#include "game/core/define/Api.h"
#include "game/net/records/Response.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/WebPage.h"
#include "server/core/World.h"
#include "server/core/player/Players.h"

namespace server {

using engine::Absent;

namespace {

struct ErrorRow {
  ErrorCodeKind Id{};
  std::string Message;
  FIELDS(Id, Message)
};
const Table<ErrorRow> errorTable("core/errors");

// A client that came back to the title still sends the header of its old session, but nothing before the JSON.
std::string_view WithoutSessionId(std::string_view text, std::string_view sessionId) {
  if (text.starts_with(sessionId)) text.remove_prefix(sessionId.size());
  return text;
}

// The three members of a Response that an answer fills. Each is named like its type.
std::string Envelope(const Action::Answer& answer, const CommonResponse& common, const ErrorResponse& error) {
  std::string json = "{\"CommonResponse\":" + engine::Json::Write(common, Absent::LeaveOut);
  json += ",\"ErrorResponse\":" + engine::Json::Write(error);
  if (answer.Type) {
    // The member is called by the last part of the type's name: "a::Setting" gives "Setting".
    // Without a colon rfind gives npos, npos + 1 is 0, and the whole name stays.
    std::string_view name = answer.Type->Name.substr(answer.Type->Name.rfind(':') + 1);
    json.append(",\"").append(name).append("\":").append(answer.Json);
  }
  json += '}';
  return json;
}

void RequireMemberFor(const Action::Answer& answer) {
  if (!answer.Type) return;
  std::string_view name = answer.Type->Name;
  if (engine::DescribeRecord<Response>().Find(name.substr(name.rfind(':') + 1))) return;
  throw std::logic_error("no answer has a " + std::string(name));
}

void SetClock(World& world, const std::string& text) {
  auto time = engine::DateTime::Parse(text);
  Require(time.has_value(), "no such time");
  world.SetTime(*time);
}

void AddPlayerIn(Call& call, const std::string& situation) {
  Call& player = MakePlayer(call);
  Situation::Build(player, situation);
  AwaitInstallation(player);
}
const ControlOrder addPlayerOrder("AddPlayer", AddPlayerIn);

void BeginWorld(World& world, const ControlRequest& request) {
  world.Store.EraseAll();
  SetClock(world, request.Time.empty() ? Situation::Get(request.Situation).Time : request.Time);
  // Only after SetClock, since the call is given the time of the world when it is made.
  Call call(world, "", world.Now());
  SeedWorld(call, request.Seed);
  AddPlayerIn(call, request.Situation);
}

}  // namespace

Dispatcher::Reply Dispatcher::Answer(const std::string& path, const std::string& sessionId, std::string_view body) {
  std::lock_guard lock(_mutex);
  Reply reply{.SessionId = sessionId, .Fault = TakeFault(path)};
  std::string json = Run(path, reply.SessionId, body, reply.Fault);
  // An id that is neither live nor ended, such as the empty one of a first request, gives way to a
  // new one. An ended id stays, so that later requests with it still find their last words in
  // Refuse.
  if (!_sessions.contains(reply.SessionId) && !_lastWords.contains(reply.SessionId)) reply.SessionId = NewSessionId();
  // Run has finished by now: a broken or empty reply hides the result from the client but does not
  // undo the action.
  reply.Body = reply.Fault.IsBroken ? "broken" : _crypto.Encrypt(reply.SessionId + (reply.Fault.IsEmpty ? "{}" : json));
  return reply;
}

// The first fault in the list that fits is used up, so each one strikes a single request. One
// without a path fits whatever comes next, even if a later fault names this path.
Fault Dispatcher::TakeFault(const std::string& path) {
  auto found =
      std::ranges::find_if(_faults, [&](const Fault& fault) { return fault.Path.empty() || fault.Path == path; });
  if (found == _faults.end()) return {};
  Fault fault = *found;
  _faults.erase(found);
  return fault;
}

std::string Dispatcher::Run(const std::string& path, std::string& sessionId, std::string_view body,
                            const Fault& fault) {
  try {
    if (fault.ErrorCode != ErrorCodeKind{}) throw Refusal(fault.ErrorCode, fault.Message);
    return Apply(path, sessionId, WithoutSessionId(_crypto.Decrypt(body), sessionId));
  } catch (const Refusal& refusal) {
    if (refusal.Reason.empty()) return Refuse(sessionId, refusal);
    engine::Log::Warning(path + " is refused: " + refusal.Reason);
    // After "period over" the client opens its window anew or goes home, so that home itself needs another end.
    bool isOver = path != Define::Api::HomeAction::Home && HasOldScreens(sessionId);
    // A player whose last login or visit home was on day 5 and who is refused on day 6 gets
    // OutOfTerm instead of the refusal's own code.
    return Refuse(sessionId, isOver ? Refusal(ErrorCodeKind::OutOfTerm) : refusal);
  } catch (const engine::ParseError& e) {
    engine::Log::Warning(std::string("a request cannot be read: ") + e.what());
    return Refuse(sessionId, Refusal(ErrorCodeKind::InvalidRequest));
  } catch (const std::exception& e) {
    engine::Log::Error(path + ": " + e.what());
    return Refuse(sessionId, Refusal(ErrorCodeKind::Critical));
  }
}

std::string Dispatcher::Apply(const std::string& path, std::string& sessionId, std::string_view request) {
  const Action& action = FindAction(path);
  Call call(_world, UserOf(sessionId), _world.Now());
  Require(call.HasPlayer() || !action.Options.NeedsLogin, ErrorCodeKind::InvalidSession);
  // For "Probe/Echo/3" and the action "Probe/Echo" this cuts 11 characters and leaves "3". When
  // the path is just the action's own, min keeps the start at its end, since substr throws beyond
  // it.
  call.Parameter = path.substr(std::min(action.Path.size() + 1, path.size()));
  // Spent on the first request of a logged-in player, even if the action then fails.
  if (call.HasPlayer()) call.Common = *std::exchange(_nextCommon, {});
  Action::Answer answer;
  CommonHeaderResponse header;
  _world.Transact([&] {
    // Part of the transaction: when the action is refused, the turn of the day is undone too and
    // happens again with the next request.
    if (call.HasPlayer()) TurnClock(call);
    if (call.HasPlayer() && !action.Options.IsPolled) NotePresence(call);
    answer = action.Run(call, request);
    // Leaves the lambda only; what a bare action changed is still committed.
    if (action.Options.IsBare) return;
    RequireMemberFor(answer);
    if (call.HasPlayer()) header = HeaderOf(call);
  });
  // Not before the transaction has gone through, as the session maps could not be rolled back.
  // From here on sessionId may be another.
  RenewSessions(call, sessionId);
  if (path == Define::Api::HomeAction::Home) NoteNewScreens(call, sessionId);
  if (action.Options.IsBare) return answer.Json;
  CompleteCommon(call, sessionId, std::move(header));
  return Envelope(answer, call.Common, {});
}

// Works with a call of its own, since that of the failed action may hold news, such as unlocked
// contents, of changes that were undone.
std::string Dispatcher::Refuse(const std::string& sessionId, const Refusal& refusal) {
  Call call(_world, UserOf(sessionId), _world.Now());
  CompleteCommon(call, sessionId, {});
  const ErrorRow* row = _world.Catalogue.Find<ErrorRow>(refusal.Code);
  std::string message = refusal.Message.empty() && row ? row->Message : refusal.Message;
  auto lastWords = _lastWords.find(sessionId);
  if (refusal.Code == ErrorCodeKind::InvalidSession && lastWords != _lastWords.end()) message = lastWords->second;
  return Envelope({}, call.Common, {refusal.Code, message});
}

const Action& Dispatcher::FindAction(const std::string& path) const {
  const Action* action = ActionTable::Find(path);
  if (!action || (action->Options.IsForDevelopment && !_world.IsForDevelopment)) {
    throw std::runtime_error("the server has no rule for it");
  }
  return *action;
}

std::string Dispatcher::UserOf(const std::string& sessionId) const {
  auto session = _sessions.find(sessionId);
  return session == _sessions.end() ? "" : session->second.UserId;
}

void Dispatcher::RenewSessions(const Call& call, std::string& sessionId) {
  // Endings come first: if a login also ends the player's earlier session, doing it later would
  // remove the new one.
  for (const auto& [userId, lastWords] : call._endedSessions) {
    auto ended = _sessionIds.extract(userId);
    if (!ended) continue;
    _sessions.erase(ended.mapped());
    if (!lastWords.empty()) _lastWords[ended.mapped()] = lastWords;
  }
  if (call._newSessionId.empty()) return;
  sessionId = _sessionIds[call.UserId()] = call._newSessionId;
  _sessions[sessionId].UserId = call.UserId();
  NoteNewScreens(call, sessionId);
}

void Dispatcher::NoteNewScreens(const Call& call, const std::string& sessionId) {
  _sessions[sessionId].Day = call.Calendar.Day;
  _sessions[sessionId].Week = call.Calendar.Week;
}

bool Dispatcher::HasOldScreens(const std::string& sessionId) const {
  auto session = _sessions.find(sessionId);
  if (session == _sessions.end()) return false;
  const Calendar now(_world.Now());
  // Both are compared, since the week can turn in the middle of a day. Any difference counts, so a
  // clock that was set back makes screens old as well.
  return session->second.Day != now.Day || session->second.Week != now.Week;
}

void Dispatcher::CompleteCommon(Call& call, const std::string& sessionId, CommonHeaderResponse header) {
  call.Common.ServerTime = TimeText(call.Now);
  auto session = _sessions.find(sessionId);
  // The session remembers the header it has sent, so that only changes go out. After a login this
  // has to be the new session.
  if (session != _sessions.end()) call.Common.Header = session->second.Header.TakeChanges(std::move(header));
}

std::optional<std::string> Dispatcher::Page(const std::string& path, const std::string& query) {
  const WebPage::Definition* page = WebPage::Find(path);
  if (!page || (page->IsForDevelopment && !_world.IsForDevelopment)) return {};
  std::lock_guard lock(_mutex);
  Call call(_world, "", _world.Now());
  call.Parameter = query;
  std::optional<std::string> html;
  try {
    html = page->Write(call);
  } catch (const std::exception& e) {
    engine::Log::Warning("the page " + path + " is refused: " + e.what());
  }
  _world.Store.RollBack();
  return html;
}

std::string Dispatcher::Control(std::string_view json) {
  std::lock_guard lock(_mutex);
  const Scenario before = _world.Scenario;
  // Starts from the present state, so that members which the JSON leaves out keep their values.
  ControlRequest request{{_faults, before, {}, _downloads}};
  if (_nextCommon.Has()) request.Common = Rec<CommonResponse>::New(*_nextCommon);
  engine::Json::ReadInto(request, json);
  try {
    // Set before Obey, so that the orders run under the new scenario; the catch puts the old one
    // back by hand.
    _world.Scenario = request.Scenario;
    _world.Transact([&] { Obey(request, engine::Json::Read<engine::JsonValue>(json)); });
  } catch (const std::exception& e) {
    _world.Scenario = before;
    throw engine::ParseError(e.what());
  }
  if (!request.Situation.empty()) {
    _sessions.clear();
    _sessionIds.clear();
  }
  // Reached only when every order has succeeded; until then the old faults, common part and
  // downloads stay.
  _faults = request.FaultList;
  _nextCommon = request.Common;
  _downloads = request.Downloads;
  return engine::Json::Write(ControlState{_faults, _world.Scenario, _nextCommon, _downloads}, Absent::LeaveOut);
}

DownloadFaults Dispatcher::Downloads() {
  std::lock_guard lock(_mutex);
  return _downloads;
}

void Dispatcher::Obey(const ControlRequest& request, const engine::JsonValue& body) {
  if (!request.Situation.empty()) {
    BeginWorld(_world, request);
  } else if (!request.Time.empty()) {
    SetClock(_world, request.Time);
  }
  if (request.Pass != 0) _world.SetTime(_world.Now() + engine::TimeSpan::FromSeconds(request.Pass));
  Call nobody(_world, "", _world.Now());
  std::string userId = request.UserId.empty() ? std::to_string(FirstUserId) : request.UserId;
  Require(request.UserId.empty() || PlayerExists(nobody, userId), "there is no such player");
  // Without a UserId the first player is meant; in a world that has none, the orders run for
  // nobody.
  Call& call = nobody.For(PlayerExists(nobody, userId) ? userId : "");
  for (auto& [name, value] : body.Members()) {
    if (engine::DescribeRecord<ControlRequest>().Find(name)) continue;
    const ControlOrder::Function* order = ControlOrder::Find(name);
    Require(order != nullptr, "there is no order " + name);
    TurnClock(call);
    (*order)(call, engine::Json::Write(value));
  }
}

}  // namespace server
