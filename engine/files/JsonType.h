#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflect/TypeInfo.h"

namespace engine::detail {

// Records and lists inside each other; more is refused on both ways.
inline constexpr int MostJsonLevels = 200;

// How a type stands in JSON. Made once from its description, with everything below it, and then only read.
enum class JsonKind : uint8_t {
  None,  // has no place in JSON
  Bool,
  Whole,  // integers and enumerators of any width
  Float,
  Double,
  Text,
  DateTime,
  Free,  // JsonValue
  Record,
  Holder,  // Rec, optional: null or the value
  Reactive,
  List,
  Map,
};

struct JsonMember;

struct JsonType {
  const TypeInfo* Info = nullptr;
  JsonKind Kind = JsonKind::None;
  const JsonType* Element = nullptr;  // of what holds others
  std::vector<JsonMember> Members;    // of a record: one for each of its fields

  const JsonMember* Find(std::string_view name) const;
};

struct JsonMember {
  std::string Name;
  std::string Lead;  // ,"Name":
  uint32_t Offset = 0;
  const JsonType* Type = nullptr;
};

const JsonType& JsonTypeOf(const TypeInfo& info);

}  // namespace engine::detail
