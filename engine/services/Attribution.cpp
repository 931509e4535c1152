/*
 * Records attribution calls and answers events through a callback in a later frame, with a yes or
 * no that tests can choose.
 */
#include "engine/services/Attribution.h"

#include "engine/app/Frame.h"
#include "engine/services/Recorder.h"

namespace engine::Attribution {

namespace {

bool isAccepting = true;
// Brings the default back at shutdown, so that one test's refusal does not reach the next.
const App::OnShutdown resetAttribution([] { isAccepting = true; });

}  // namespace

void Start(const std::string& token, bool isProduction) {
  detail::Record("attribution", "Start", {detail::Secret(token), std::string(isProduction ? "production" : "sandbox")});
}

void Event(const std::string& token, const OrderedMap<std::string, std::string>& parameters, CallbackOf<bool> done) {
  std::string list;
  for (auto& [key, value] : parameters) list += (list.empty() ? "" : ", ") + key + "=" + value;
  detail::Record("attribution", "Event", {detail::Secret(token), detail::Secret(list)});
  // The answer is fixed at the time of the call; a SetAccepts before it arrives does not change
  // it.
  detail::Arrive([done, accepted = isAccepting] { done(accepted); });
}

void SetAccepts(bool accepts) { isAccepting = accepts; }

}  // namespace engine::Attribution
