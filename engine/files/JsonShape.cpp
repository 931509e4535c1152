/*
 * Walks a JsonValue and a JsonType side by side and stops at the first value whose kind does not
 * fit. One path string serves the whole walk: each member adds its name and cuts it off again
 * unless the misfit lies below it.
 */
#include "engine/files/JsonShape.h"

#include "engine/files/JsonType.h"

namespace engine {

namespace {

using detail::JsonKind;
using detail::JsonMember;
using detail::JsonType;

bool Fits(const JsonValue& value, JsonKind kind) {
  switch (kind) {
    case JsonKind::Record:
    case JsonKind::Map:
      return value.IsObject();
    case JsonKind::List:
      return value.IsList();
    case JsonKind::Text:
    case JsonKind::DateTime:
      return value.IsText();
    case JsonKind::Whole:
    case JsonKind::Float:
    case JsonKind::Double:
      return value.IsNumber();
    default:
      return true;
  }
}

// True when it has added the misfit's path.
bool FindMisfit(const JsonValue& value, const JsonType& type, std::string& path) {
  // Null fits everywhere, so an absent value is no misfit.
  if (value.IsNull()) return false;
  if (type.Kind == JsonKind::Holder || type.Kind == JsonKind::Reactive) return FindMisfit(value, *type.Element, path);
  if (!Fits(value, type.Kind)) return true;
  if (type.Kind == JsonKind::List) {
    for (const JsonValue& item : value.Items()) {
      // Items add nothing to the path, which therefore names the member but not the position in
      // the list.
      if (FindMisfit(item, *type.Element, path)) return true;
    }
  }
  if (type.Kind != JsonKind::Record && type.Kind != JsonKind::Map) return false;
  for (auto& [name, member] : value.Members()) {
    const JsonMember* field = type.Kind == JsonKind::Record ? type.Find(name) : nullptr;
    const JsonType* memberType = field ? field->Type : type.Element;
    const size_t length = path.size();
    path += "." + name;
    if (memberType && FindMisfit(member, *memberType, path)) return true;
    path.resize(length);
  }
  return false;
}

}  // namespace

std::string MisfitIn(const JsonValue& value, const TypeInfo& type) {
  std::string path;
  if (!FindMisfit(value, detail::JsonTypeOf(type), path)) return "";
  // Each name was added with a dot before it, so the first one goes. An empty path means that the
  // root itself does not fit.
  return path.empty() ? "all of it" : path.substr(1);
}

}  // namespace engine
