#pragma once
#include <source_location>
#include <string>
#include <string_view>

#include "game/core/fwd.h"

// The one log of the game code. A development build says in each line which method wrote it, and colours it.
namespace Corvane::Framework::LogUtility {

using Location = std::source_location;  // callers leave it out

// Off: nothing is decorated anywhere.
inline bool IsCorvaneFormat = true;

void Log(std::string_view message = "", Location from = Location::current());
inline void Log(std::nullptr_t, Location from = Location::current()) { Log(std::string_view(), from); }
void LogWarning(std::string_view message = "", std::string_view tag = "", Location from = Location::current());
void LogError(std::string_view message = "", std::string_view tag = "", Location from = Location::current());

// A null message leaves the place alone.
std::string GetFormattedMessage(std::string_view message, Location from = Location::current());
std::string GetFormattedTag(std::string_view tag);

}  // namespace Corvane::Framework::LogUtility
