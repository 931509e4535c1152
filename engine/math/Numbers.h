#pragma once
#include <cmath>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

namespace engine {

// The lower bound wins when the bounds are crossed, where std::clamp is undefined.
template <class T>
constexpr T Clamp(T value, std::type_identity_t<T> low, std::type_identity_t<T> high) {
  T capped = high < value ? high : value;
  return capped < low ? low : capped;
}

// Cuts toward zero; 0 for not-a-number and for what no int holds.
constexpr int ToInt(double value) {
  return value > -2147483649.0 && value < 2147483648.0 ? static_cast<int>(value) : 0;
}

// Halves go to the even neighbour.
inline float RoundEven(float value) { return std::nearbyint(value); }
inline double RoundEven(double value) { return std::nearbyint(value); }

// At most 7 significant digits and never an exponent: 0.5, 12, 1234568.
std::string ToText(float value);

// White space around the number and a sign may stand, other text may not; the device's language plays no part.
std::optional<float> ParseFloat(std::string_view text);
std::optional<int> ParseInt(std::string_view text);

}  // namespace engine
