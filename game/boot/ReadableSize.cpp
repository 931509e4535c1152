/*
 * Turns a count of bytes into short text with a unit of 1024 steps.
 */
#include "game/boot/ReadableSize.h"

#include <cmath>

#include "engine/math/Numbers.h"

std::string ReadableSize(int64_t bytes) {
  constexpr int64_t step = 1024;
  if (bytes < step) return std::to_string(bytes) + " B";
  const char* const units[] = {"KB", "MB", "GB", "TB", "PB", "EB"};
  size_t unit = 0;
  // Stops one division early to keep the fraction: 52428800 becomes 51200, then 50 MB.
  for (; bytes >= step * step; bytes /= step) unit++;
  double size = std::round(static_cast<double>(bytes) / step * 1000) / 1000;
  return engine::ToText(static_cast<float>(size)) + " " + units[unit];
}
