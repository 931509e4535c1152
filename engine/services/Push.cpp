/*
 * Records push calls and plays the device's part for tests. SetStatus chooses what
 * CheckDependencies answers, and SendToken feeds the stream that Token hands out; both answers
 * arrive in a later frame.
 */
#include "engine/services/Push.h"

#include "engine/app/Frame.h"
#include "engine/services/Recorder.h"
#include "engine/stream/Subject.h"

namespace engine::Push {

namespace {

PushStatus status = PushStatus::Available;
Subject<std::string> tokens;

void Record(std::string_view call, std::initializer_list<detail::Argument> arguments = {}) {
  detail::Record("push", call, arguments);
}

// Status and subject outlive a single run of the app, so shutdown puts both back to their
// beginnings.
const App::OnShutdown resetPush([] {
  status = PushStatus::Available;
  tokens = {};
});

}  // namespace

void CheckDependencies(CallbackOf<PushStatus> done) {
  Record("CheckDependencies");
  // Takes the status as it is now; a later SetStatus affects only later checks.
  detail::Arrive([done, answer = status] { done(answer); });
}
Stream<std::string> Token() { return tokens; }
void SetEnabled(bool isEnabled) { Record("SetEnabled", {std::string(isEnabled ? "true" : "false")}); }
void SetRegistrationId(const std::string& id) { Record("SetRegistrationId", {detail::Secret(id)}); }
void SetDeviceToken(const std::string& token) { Record("SetDeviceToken", {detail::Secret(token)}); }
void SetBadge(int count) { Record("SetBadge", {std::to_string(count)}); }

void SetStatus(PushStatus next) { status = next; }
void SendToken(const std::string& token) {
  // Holds its own copy of the token, since the caller's string may be gone when this runs.
  detail::Arrive([token] { tokens.Next(token); });
}

}  // namespace engine::Push
