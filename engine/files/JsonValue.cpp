/*
 * Holds one JSON value in a variant and reads it without throwing. A read of another kind gives
 * the fallback or a static empty value, so the returned references are valid either way and
 * lookups can be chained. Add and Set first replace a value of the wrong kind by an empty list or
 * object, then change it in place.
 */
#include "engine/files/JsonValue.h"

#include <algorithm>

#include "engine/math/Numbers.h"

namespace engine {

// Not in the header: the compiler takes the other alternatives for uninitialised when it sees which one is made.
JsonValue::JsonValue() = default;
JsonValue::JsonValue(bool value) : _value(value) {}
// Widened, so that whole numbers have one alternative. Comparison looks at the alternative first:
// 1 and 1.0 are not equal.
JsonValue::JsonValue(int value) : _value(static_cast<int64_t>(value)) {}
JsonValue::JsonValue(int64_t value) : _value(value) {}
JsonValue::JsonValue(double value) : _value(value) {}
JsonValue::JsonValue(const char* text) : _value(std::string(text)) {}
JsonValue::JsonValue(std::string text) : _value(std::move(text)) {}

JsonValue JsonValue::List(std::vector<JsonValue> items) {
  JsonValue value;
  value._value = std::move(items);
  return value;
}

JsonValue JsonValue::Object(std::vector<Member> members) {
  JsonValue value;
  value._value = std::move(members);
  return value;
}

// Goes through double, so a fraction is taken too; the fallback is for what is no number.
int JsonValue::AsInt(int fallback) const { return IsNumber() ? ToInt(AsDouble()) : fallback; }

double JsonValue::AsDouble(double fallback) const {
  if (auto* whole = std::get_if<int64_t>(&_value)) return static_cast<double>(*whole);
  auto* value = std::get_if<double>(&_value);
  return value ? *value : fallback;
}

const std::string& JsonValue::AsText() const {
  static const std::string none;
  auto* text = std::get_if<std::string>(&_value);
  return text ? *text : none;
}

const std::vector<JsonValue>& JsonValue::Items() const {
  static const std::vector<JsonValue> none;
  auto* items = std::get_if<std::vector<JsonValue>>(&_value);
  return items ? *items : none;
}

const std::vector<JsonValue::Member>& JsonValue::Members() const {
  static const std::vector<Member> none;
  auto* members = std::get_if<std::vector<Member>>(&_value);
  return members ? *members : none;
}

// The reference points into this value, so a later change may end it. {"a":1,"a":2} gives 2 for
// "a".
const JsonValue& JsonValue::operator[](std::string_view name) const {
  static const JsonValue none;
  // Of members with the same name the last one counts.
  auto found = std::find_if(Members().rbegin(), Members().rend(), [&](auto& member) { return member.first == name; });
  return found == Members().rend() ? none : found->second;
}

void JsonValue::Add(JsonValue item) {
  // What stood here before, a text for example, is lost.
  if (!IsList()) *this = List();
  std::get<std::vector<JsonValue>>(_value).push_back(std::move(item));
}

void JsonValue::Set(std::string_view name, JsonValue value) {
  if (!IsObject()) *this = Object();
  auto& members = std::get<std::vector<Member>>(_value);
  // Searches from the end like operator[], so the member that is read is the one replaced; earlier
  // ones of that name stay.
  auto found = std::find_if(members.rbegin(), members.rend(), [&](auto& member) { return member.first == name; });
  if (found == members.rend()) {
    members.emplace_back(name, std::move(value));
  } else {
    found->second = std::move(value);
  }
}

}  // namespace engine
