#pragma once
#include <string>
#include <variant>

#include "engine/reflect/Enum.h"

namespace ScriptEngine {

enum class LiteralType { Null, Number, String, Boolean };
ENUM_NAMES(LiteralType, Null, Number, String, Boolean)

// A value of the script language. Each type converts to each other.
class Literal {
public:
  Literal() = default;
  Literal(float value) : _value(value) {}
  Literal(std::string value) : _value(std::move(value)) {}
  Literal(const char* value) : _value(std::string(value)) {}
  Literal(bool value) : _value(value) {}

  LiteralType Type() const { return static_cast<LiteralType>(_value.index()); }
  bool IsNull() const { return Type() == LiteralType::Null; }

  bool ToBool() const;
  // Not a number for a text that is none.
  float ToFloat() const;
  std::string ToText() const;
  // For the log.
  std::string ToString() const;

  // As the language compares: "1" equals 1, null equals only null.
  bool Equals(const Literal& other) const;
  size_t GetHashCode() const { return std::hash<decltype(_value)>()(_value); }

private:
  std::variant<std::monostate, float, std::string, bool> _value;  // in the order of LiteralType
};

}  // namespace ScriptEngine
