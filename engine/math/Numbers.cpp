/*
 * Converts numbers to and from text through the charconv functions, which ignore the locale.
 * Reading first strips what these functions don't accept, then demands that they use up the whole
 * text. Writing takes rounded digits and an exponent from them and places the point itself.
 */
#include "engine/math/Numbers.h"

#include <charconv>

namespace engine {

namespace {

// Too few to tell all floats apart: 12345678 is written as 12345680.
constexpr int SignificantDigits = 7;

// The number without the white space around it and without a plus; "" when a second sign follows.
std::string_view Bare(std::string_view text) {
  constexpr std::string_view Spaces = " \t\n\v\f\r";
  size_t first = text.find_first_not_of(Spaces);
  if (first == text.npos) return {};
  text = text.substr(first, text.find_last_not_of(Spaces) - first + 1);
  if (text.front() != '+') return text;
  text.remove_prefix(1);
  // Without this, "+-1" would be read as -1.
  return text.starts_with('-') ? std::string_view() : text;
}

// Text left over counts as an error, and an empty text is one already.
template <class T>
std::errc Read(std::string_view text, T& value) {
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  return error == std::errc() && end != text.data() + text.size() ? std::errc::invalid_argument : error;
}

}  // namespace

std::string ToText(float value) {
  if (std::isnan(value)) return "NaN";
  if (std::isinf(value)) return value > 0 ? "Infinity" : "-Infinity";
  if (value == 0) return "0";
  char scientific[32];  // d.dddddde±xx
  auto end = std::to_chars(scientific, scientific + sizeof scientific, std::fabs(value), std::chars_format::scientific,
                           SignificantDigits - 1);
  std::string digits = scientific[0] + std::string(scientific + 2, SignificantDigits - 1);
  // Points at the sign of the exponent, behind d.dddddd and the e. from_chars takes a minus but no
  // plus, so a plus is skipped.
  const char* power = scientific + SignificantDigits + 2;
  int exponent = 0;
  std::from_chars(power + (*power == '+'), end.ptr, exponent);

  // Zero was handled above, so the first digit always stays.
  digits.erase(digits.find_last_not_of('0') + 1);
  // 1.2e-04 leaves "12" with whole = -3, giving "0." + "000" + "12". 1.234568e+07 has whole = 8
  // and seven digits, so one zero is added.
  int whole = exponent + 1;  // digits before the point
  if (whole <= 0) {
    digits.insert(0, "0." + std::string(-whole, '0'));
  } else if (whole >= static_cast<int>(digits.size())) {
    digits.append(whole - digits.size(), '0');
  } else {
    digits.insert(whole, ".");
  }
  return value < 0 ? "-" + digits : digits;
}

std::optional<float> ParseFloat(std::string_view text) {
  text = Bare(text);
  // The library would also read "inf" and "nan".
  if (text.find_first_not_of("+-.0123456789eE") != text.npos) return std::nullopt;
  float value = 0;
  std::errc error = Read(text, value);
  if (error == std::errc::result_out_of_range) {  // said of what is too small as well
    // A double tells the two apart: 1e-60 is below 1 and becomes 0, while 1e60 is refused.
    double wide = 0;
    return Read(text, wide) == std::errc() && std::fabs(wide) < 1 ? std::optional<float>(0) : std::nullopt;
  }
  return error == std::errc() ? std::optional<float>(value) : std::nullopt;
}

std::optional<int> ParseInt(std::string_view text) {
  int value = 0;
  return Read(Bare(text), value) == std::errc() ? std::optional<int>(value) : std::nullopt;
}

}  // namespace engine
