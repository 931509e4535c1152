#pragma once
#include <string>

// What a crash report would say of the player's way to the crash. A recorder.
namespace engine::CrashReporter {

void SetUserId(const std::string& id);
void SetExtra(const std::string& key, const std::string& value);
void Breadcrumb(const std::string& text);

}  // namespace engine::CrashReporter
