#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class LogLevel { Info, Warning, Error, None };

// Callable on any thread. Never request bodies, keys, session or installation ids.
namespace Log {

void Info(std::string_view text);
void Warning(std::string_view text, std::string_view tag = "");
void Error(std::string_view text, std::string_view tag = "");
// Lines below the level are dropped, until the app ends.
void SetFilter(LogLevel level);
LogLevel Filter();
// For tests: the latest lines that passed the filter, as "level [tag] text".
std::vector<std::string> Lines();
void ClearLines();

}  // namespace Log
}  // namespace engine
