/*
 * Converts a script value between its types and compares values across them. Numbers are the
 * common ground: ToBool falls back on ToFloat for what is not text, and Equals does so when the
 * types differ.
 */
#include "game/script/expression/Literal.h"

#include <cmath>

#include "engine/math/Numbers.h"

namespace ScriptEngine {

bool Literal::ToBool() const {
  // Text is judged by its length alone, so "0" and "false" are true.
  if (auto* text = std::get_if<std::string>(&_value)) return !text->empty();
  float number = ToFloat();
  return number != 0 && !std::isnan(number);
}

float Literal::ToFloat() const {
  if (auto* number = std::get_if<float>(&_value)) return *number;
  if (auto* text = std::get_if<std::string>(&_value)) return engine::ParseFloat(*text).value_or(NAN);
  // The null test must come first, because std::get throws when the variant holds another type.
  return !IsNull() && std::get<bool>(_value) ? 1 : 0;
}

std::string Literal::ToText() const {
  if (auto* number = std::get_if<float>(&_value)) return engine::ToText(*number);
  if (auto* text = std::get_if<std::string>(&_value)) return *text;
  return IsNull() ? "null" : std::get<bool>(_value) ? "true" : "false";
}

std::string Literal::ToString() const {
  return "[Literal: Value=" + (IsNull() ? "" : ToText()) + ", Type=" + engine::NameOf(Type()) + "]";
}

bool Literal::Equals(const Literal& other) const {
  if (Type() == other.Type()) return _value == other._value;
  // So true equals "1", while "abc" becomes NaN and equals no number.
  return !IsNull() && !other.IsNull() && ToFloat() == other.ToFloat();
}

}  // namespace ScriptEngine
