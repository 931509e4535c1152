/*
 * Turns the descriptions of types into the tables that reading and writing JSON go by, one for
 * each type, made on first use and kept. JsonTypeOf asks the one JsonTypes, which makes a table
 * together with those of the members and elements it points to.
 */
#include "engine/files/JsonType.h"

#include <map>
#include <memory>
#include <mutex>
#include <shared_mutex>

#include "engine/files/JsonValue.h"
#include "engine/reflect/Fields.h"

namespace engine::detail {

namespace {

JsonKind KindOf(const TypeInfo& info) {
  switch (info.Kind) {
    case ValueKind::Bool:
      return JsonKind::Bool;
    case ValueKind::Int:
      return JsonKind::Whole;
    case ValueKind::Float:
      return JsonKind::Float;
    case ValueKind::Double:
      return JsonKind::Double;
    case ValueKind::Text:
      return JsonKind::Text;
    case ValueKind::DateTime:
      return JsonKind::DateTime;
    case ValueKind::Record:
      return JsonKind::Record;
    case ValueKind::Shared:
    case ValueKind::Optional:
      return JsonKind::Holder;
    case ValueKind::Reactive:
      return JsonKind::Reactive;
    case ValueKind::List:
      return JsonKind::List;
    case ValueKind::Map:
      return JsonKind::Map;
    default:
      // JsonValue has no ValueKind of its own here and is known by the address of its TypeInfo.
      return &info == &TypeOf<JsonValue>() ? JsonKind::Free : JsonKind::None;
  }
}

const JsonType None;

class JsonTypes {
public:
  // Looks first under a lock that readers share. Another thread may make the table between the two
  // locks, so Make looks again.
  const JsonType& Get(const TypeInfo& info) {
    {
      std::shared_lock lock(_mutex);
      auto found = _types.find(&info);
      if (found != _types.end()) return *found->second;
    }
    std::unique_lock lock(_mutex);
    return Make(info);
  }

private:
  // Needs the exclusive lock and calls itself, never Get, which would lock a second time.
  const JsonType& Make(const TypeInfo& info) {
    auto& type = _types[&info];
    if (type) return *type;
    type = std::make_unique<JsonType>();  // known from here on: a record may hold its own kind
    JsonType& made = *type;
    made.Info = &info;
    // Set before going deeper: a list of this record inside the record already asks for its Kind.
    made.Kind = KindOf(info);
    if (made.Kind == JsonKind::Record) {
      MakeMembers(made, info.Record());
    } else if (made.Kind >= JsonKind::Holder) {
      made.Element = &Make(info.Element());
      // A list of something that JSON cannot carry cannot be carried either.
      if (made.Element->Kind == JsonKind::None) made.Kind = JsonKind::None;
    }
    return made;
  }

  void MakeMembers(JsonType& type, const RecordInfo& record) {
    for (const FieldInfo& field : record.Fields) {
      bool isHidden = record.Find(field.Name) != &field;  // by a later one of its name
      const JsonType& member = isHidden ? None : Make(*field.Type);
      // Hidden fields get a row too, because Find uses the position in Fields as the index here.
      type.Members.push_back({field.Name, ",\"" + field.Name + "\":", field.Offset, &member});
    }
  }

  std::shared_mutex _mutex;
  std::map<const TypeInfo*, std::unique_ptr<JsonType>> _types;
};

}  // namespace

const JsonMember* JsonType::Find(std::string_view name) const {
  const RecordInfo& record = Info->Record();
  const FieldInfo* field = record.Find(name);
  return field ? &Members[field - record.Fields.data()] : nullptr;
}

const JsonType& JsonTypeOf(const TypeInfo& info) {
  static JsonTypes types;
  return types.Get(info);
}

}  // namespace engine::detail
