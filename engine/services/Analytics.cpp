/*
 * Turns each call into one line of the "analytics" recorder and sends nothing. The start token,
 * the user id and profile texts are marked as secret, so the log masks them while the recorded
 * calls keep them.
 */
#include "engine/services/Analytics.h"

#include "engine/math/Numbers.h"
#include "engine/services/Recorder.h"

namespace engine::Analytics {

namespace {

void Record(std::string_view call, std::initializer_list<detail::Argument> arguments) {
  detail::Record("analytics", call, arguments);
}

}  // namespace

void Start(const std::string& token) { Record("Start", {detail::Secret(token)}); }
void Track(const std::string& name, const std::string& properties) {
  // Leaves out the empty argument, so the line reads Track(name). Purchase keeps its own and ends
  // in ", )".
  if (properties.empty()) return Record("Track", {name});
  Record("Track", {name, properties});
}
void Purchase(const std::string& contentId, double value, const std::string& currency, const std::string& properties) {
  // Passes through a float to become text: 120 is recorded as "120".
  Record("Purchase", {contentId, ToText(static_cast<float>(value)), currency, properties});
}
void SetUserId(const std::string& id) { Record("SetUserId", {detail::Secret(id)}); }
void SetProfile(const std::string& key, int value) { Record("SetProfile", {key, std::to_string(value)}); }
// A text may be the player's id.
void SetProfile(const std::string& key, const std::string& value) {
  Record("SetProfile", {key, detail::Secret(value)});
}

}  // namespace engine::Analytics
