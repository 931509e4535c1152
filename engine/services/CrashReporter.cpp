/*
 * Records each call under "crash"; user ids and the values of extras are masked in the log, while
 * keys and breadcrumbs stay readable.
 */
#include "engine/services/CrashReporter.h"

#include "engine/services/Recorder.h"

namespace engine::CrashReporter {

void SetUserId(const std::string& id) { detail::Record("crash", "SetUserId", {detail::Secret(id)}); }
void SetExtra(const std::string& key, const std::string& value) {
  detail::Record("crash", "SetExtra", {key, detail::Secret(value)});
}
void Breadcrumb(const std::string& text) { detail::Record("crash", "Breadcrumb", {text}); }

}  // namespace engine::CrashReporter
