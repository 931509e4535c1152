/*
 * Holds a colour as four floats with arithmetic that also works at compile time. The operators
 * treat alpha like the other parts and don't limit results to 0…1; the blends rely on that, since
 * b - a may be negative.
 */
#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

struct Color {
  float R = 1, G = 1, B = 1, A = 1;
  constexpr Color() = default;
  constexpr Color(float r, float g, float b, float a = 1) : R(r), G(g), B(b), A(a) {}
  constexpr Color WithAlpha(float a) const { return {R, G, B, a}; }
  constexpr Color operator*(Color o) const { return {R * o.R, G * o.G, B * o.B, A * o.A}; }
  constexpr Color operator*(float s) const { return {R * s, G * s, B * s, A * s}; }
  constexpr Color operator+(Color o) const { return {R + o.R, G + o.G, B + o.B, A + o.A}; }
  constexpr bool operator==(const Color&) const = default;
  static constexpr Color White() { return {1, 1, 1, 1}; }
  static constexpr Color Black() { return {0, 0, 0, 1}; }
  static constexpr Color Clear() { return {0, 0, 0, 0}; }
};

// "#rrggbb", "#rrggbbaa" or a colour name such as "red".
std::optional<Color> ParseColor(std::string_view text);
// Eight upper-case digits, without a leading "#".
std::string ColorHex(Color color);
// Beyond 0…1 this runs on past a and b: from 0 to 1 with t = 1.5 gives 1.5.
constexpr Color LerpFree(Color a, Color b, float t) { return a + (b + a * -1.0f) * t; }
constexpr Color Lerp(Color a, Color b, float t) { return LerpFree(a, b, t < 0 ? 0 : t > 1 ? 1 : t); }

}  // namespace engine
