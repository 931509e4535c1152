/*
 * Compares times and formats them for display.
 */
#include "game/core/TimeUtility.h"

#include <algorithm>
#include <cstdio>

namespace Corvane::Framework::TimeUtility {

bool IsBetween(const engine::DateTime& value, const engine::DateTime& from, const engine::DateTime& to) {
  return from <= value && value <= to;
}

std::string ConvertToRemainingTime(engine::TimeSpan span) {
  // Must come before the formatting, or a span that has run out would show negative parts.
  span = std::max(span, engine::TimeSpan());
  char text[32];
  // Hours are a total and may grow past two digits: 125 hours give "125:00:00".
  std::snprintf(text, sizeof(text), "%02lld:%02d:%02d", static_cast<long long>(span.TotalHours()), span.Minutes(),
                span.Seconds());
  return text;
}

std::string TwoDigits(int number) { return (number < 10 ? "0" : "") + std::to_string(number); }

}  // namespace Corvane::Framework::TimeUtility
