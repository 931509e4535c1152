/*
 * Turns seconds into the nearest whole microsecond, held within 9e12 seconds either way; NaN gives
 * a span of zero.
 */
#include "engine/files/TimeSpan.h"

#include <algorithm>
#include <cmath>

namespace engine {

TimeSpan TimeSpan::FromSeconds(double seconds) {
  constexpr double Most = 9e12;  // what 64 bits of microseconds hold
  if (!(seconds > -Most)) return FromMicroseconds(seconds < 0 ? static_cast<int64_t>(-Most * 1e6) : 0);
  return FromMicroseconds(std::llround(std::min(seconds, Most) * 1e6));
}

}  // namespace engine
