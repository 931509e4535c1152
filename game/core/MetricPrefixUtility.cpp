/*
 * Shortens a number by cutting digits off its decimal text, so it never rounds up: 1999999 becomes
 * "1999K".
 */
#include "game/core/MetricPrefixUtility.h"

#include <cmath>

namespace MetricPrefixUtility {

std::string Convert(int value) {
  std::string text = std::to_string(value);
  // Zero and negative numbers have no logarithm.
  if (value <= 0) return text;
  float magnitude = std::log10(static_cast<float>(value));
  if (magnitude > 9) return text.substr(0, text.size() - 6) + "M";
  if (magnitude > 6) return text.substr(0, text.size() - 3) + "K";
  return text;
}

}  // namespace MetricPrefixUtility
