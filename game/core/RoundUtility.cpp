/*
 * Scales by a power of ten, truncates, then divides: 1.239 with two digits goes through 123.9 and
 * 123 to 1.23.
 */
#include "game/core/RoundUtility.h"

#include <cmath>

namespace RoundUtility {

float ToRoundDown(float value, int digits) {
  float factor = std::pow(10.0f, static_cast<float>(digits));
  return std::trunc(value * factor) / factor;
}

}  // namespace RoundUtility
