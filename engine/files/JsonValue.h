#pragma once
#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

namespace engine {

// JSON of a free form, for what has no record. Json::Read<JsonValue>(text) and Json::Write(value).
class JsonValue {
public:
  using Member = std::pair<std::string, JsonValue>;

  JsonValue();  // null
  JsonValue(bool value);
  JsonValue(int value);
  JsonValue(int64_t value);
  JsonValue(double value);
  JsonValue(const char* text);
  JsonValue(std::string text);
  static JsonValue List(std::vector<JsonValue> items = {});
  static JsonValue Object(std::vector<Member> members = {});

  bool IsNull() const { return std::holds_alternative<std::monostate>(_value); }
  bool IsText() const { return std::holds_alternative<std::string>(_value); }
  bool IsNumber() const { return std::holds_alternative<int64_t>(_value) || std::holds_alternative<double>(_value); }
  bool IsList() const { return std::holds_alternative<std::vector<JsonValue>>(_value); }
  bool IsObject() const { return std::holds_alternative<std::vector<Member>>(_value); }

  // A value of another kind gives the fallback.
  int AsInt(int fallback = 0) const;
  double AsDouble(double fallback = 0) const;
  const std::string& AsText() const;
  const std::vector<JsonValue>& Items() const;
  const std::vector<Member>& Members() const;

  // null for a missing member and for what is no object.
  const JsonValue& operator[](std::string_view name) const;
  // Turn any other value into a list or an object.
  void Add(JsonValue item);
  void Set(std::string_view name, JsonValue value);

  // Calls f with what it is: std::monostate, bool, int64_t, double, a text, a list of values or a list of members.
  template <class F>
  auto Visit(F f) const {
    return std::visit(std::move(f), _value);
  }
  bool operator==(const JsonValue&) const = default;

private:
  std::variant<std::monostate, bool, int64_t, double, std::string, std::vector<JsonValue>, std::vector<Member>> _value;
};

}  // namespace engine
