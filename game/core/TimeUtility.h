#pragma once
#include <string>

#include "engine/files/DateTime.h"
#include "game/core/fwd.h"

namespace Corvane::Framework::TimeUtility {

// Both ends included.
bool IsBetween(const engine::DateTime& value, const engine::DateTime& from, const engine::DateTime& to);
// "26:03:04": all hours, minutes, seconds. "00:00:00" when nothing remains.
std::string ConvertToRemainingTime(engine::TimeSpan span);
// "07"
std::string TwoDigits(int number);

}  // namespace Corvane::Framework::TimeUtility
