#pragma once
#include <cstddef>
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "engine/math/Color.h"
#include "engine/math/Vectors.h"
#include "engine/object/Object.h"
#include "engine/object/OrderedMap.h"
#include "engine/reflect/Enum.h"
#include "engine/reflect/Rec.h"

// Type-erased descriptions, built from the field lists at first use. Layouts, Clone, CSV, JSON, DeepCopy and scripts
// are ordinary functions over these.
namespace engine {

class Curve;
class Gradient;
class DateTime;
template <class T>
class Rx;
struct RecordInfo;
struct TypeInfo;

enum class ValueKind : uint8_t {
  Bool,
  Int,  // any width, see Size and IsSigned; enumerations too, then Enum is set
  Float,
  Double,
  Text,
  Vec2,
  Vec3,
  Vec4,
  Quat,
  Color,
  Rect,
  Curve,
  Gradient,
  DateTime,
  Record,    // a class with a field list, held by value
  Shared,    // Rec<T>
  Ref,       // Ref<T>
  List,      // vector<T>
  Map,       // OrderedMap, map or unordered_map from text to T
  Optional,  // optional<T>
  Reactive,  // Rx<T>
  Other,     // only copied
};

struct TypeInfo {
  std::string_view Name;
  ValueKind Kind = ValueKind::Other;
  uint32_t Size = 0;
  bool IsSigned = false;
  bool IsPlain = false;  // bytes can be copied

  void (*Copy)(void* to, const void* from) = nullptr;
  // For classes that read themselves from an attribute by `bool FromText(std::string_view)`.
  bool (*FromText)(void*, std::string_view) = nullptr;
  const EnumInfo* Enum = nullptr;
  // The type of a list's, map's or optional's element, of a Rec's record, of what an Rx holds.
  const TypeInfo& (*Element)() = nullptr;
  const RecordInfo& (*Record)() = nullptr;

  // Lists and maps. A map's Append takes its key.
  size_t (*Count)(const void*) = nullptr;
  void* (*At)(void*, size_t) = nullptr;
  void* (*Append)(void*) = nullptr;
  void (*Clear)(void*) = nullptr;
  void (*Reserve)(void*, size_t) = nullptr;
  void* (*AppendKey)(void*, std::string key) = nullptr;
  void (*ForEach)(const void*, void* context, void (*)(void* context, const std::string& key, const void*)) = nullptr;

  // Rec, optional and Rx: the value or null when absent; Edit makes it.
  const void* (*Read)(const void*) = nullptr;
  void* (*Edit)(void*) = nullptr;
  void (*Reset)(void*) = nullptr;

  // Rec: the record as copies of it share it.
  std::shared_ptr<void> (*Holder)(const void*) = nullptr;
  void (*Adopt)(void*, const std::shared_ptr<void>&) = nullptr;
  const void* (*Empty)() = nullptr;  // what an absent one reads as

  // Whether a Ref lies somewhere in such a value; Clone looks into those only.
  bool HoldsReferences() const;
  mutable signed char KnownReferences = -1;  // not looked up yet
};

struct FieldInfo {
  std::string Name;
  uint32_t Offset = 0;
  const TypeInfo* Type = nullptr;
  void* In(void* record) const { return static_cast<char*>(record) + Offset; }
  const void* In(const void* record) const { return static_cast<const char*>(record) + Offset; }
};

struct MethodInfo {
  std::string Name;
  void (*Call)(void* object, const MethodInfo& method, const std::string& text);
  ptrdiff_t Offset;              // of the class that has it
  alignas(8) char Function[16];  // the pointer to the member

  template <class C>
  C* Self(void* object) const {
    return reinterpret_cast<C*>(static_cast<char*>(object) + Offset);
  }
};

struct BaseInfo {
  std::string_view Name;
  ptrdiff_t Offset;  // from the start of the described class
};

struct RecordInfo {
  std::string_view Name;
  std::vector<FieldInfo> Fields;  // in the order of the lists, bases first
  std::vector<MethodInfo> Methods;
  std::vector<BaseInfo> Bases;  // the class itself, then its bases with a field list
  const FieldInfo* Find(std::string_view name) const;
  const MethodInfo* FindMethod(std::string_view name) const;
  const BaseInfo* FindBase(std::string_view typeName) const;

private:
  friend class RecordBuilder;
  std::unordered_map<std::string_view, uint32_t> _byName;
};

template <class T>
const TypeInfo& TypeOf();
template <class T>
const RecordInfo& DescribeRecord();

// A large family of records says EXTERN_RECORD(Name) behind its declarations and RECORD(Name) in one source file, both
// outside of any namespace: the descriptions of the record and of its Rec are then built in that file only.
#define ENGINE_RECORD(PREFIX, NAME)                                           \
  PREFIX template const ::engine::RecordInfo& engine::DescribeRecord<NAME>(); \
  PREFIX template const ::engine::TypeInfo& engine::TypeOf<NAME>();           \
  PREFIX template const ::engine::TypeInfo& engine::TypeOf<::engine::Rec<NAME>>()
#define EXTERN_RECORD(NAME) ENGINE_RECORD(extern, NAME)
#define RECORD(NAME) ENGINE_RECORD(, NAME)

}  // namespace engine
