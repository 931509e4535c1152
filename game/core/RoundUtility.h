#pragma once

namespace RoundUtility {

// Cut toward zero at that many decimal places.
float ToRoundDown(float value, int digits);

}  // namespace RoundUtility
