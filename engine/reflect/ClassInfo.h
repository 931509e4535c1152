#pragma once
#include "engine/reflect/Fields.h"

namespace engine {

class Component;
class SceneObject;

// What the engine knows of a component or data-asset class.
struct ClassInfo {
  std::string_view FullName;
  std::string Name;               // without namespace
  Object* (*Create)() = nullptr;  // none for abstract classes
  const RecordInfo& (*Record)() = nullptr;
  ptrdiff_t ObjectOffset = 0;  // from the start of the class to its Object
  bool IsAsset = false;        // a data asset, no component
  bool IsRectangular =
      false;  // makes its object a rectangle: a class says `static constexpr bool IsRectangular = true`
  bool HasUpdate = true;
  bool HasLate = true;
  bool HasMouseOver = true;

  void* Start(Object* object) const { return reinterpret_cast<char*>(object) - ObjectOffset; }
  const void* Start(const Object* object) const { return reinterpret_cast<const char*>(object) - ObjectOffset; }
  // Whether objects of the class can stand in a reference to the type of that full name.
  const BaseInfo* FindBase(std::string_view typeName) const { return Record().FindBase(typeName); }
};

// Registered classes by the tag that layouts use. A taken tag is refused with an error line.
const ClassInfo* FindClass(std::string_view name);
std::vector<const ClassInfo*> RegisteredClasses();

namespace detail {

bool RegisterClass(const ClassInfo& info, std::string_view tag = {});
std::string WithoutNamespace(std::string_view typeName);

template <class T>
concept OverridesUpdate = !requires {
  requires std::is_same_v<decltype(&T::OnUpdate), void (Component::*)()>;
};
template <class T>
concept OverridesLate = !requires {
  requires std::is_same_v<decltype(&T::OnLate), void (Component::*)()>;
};
template <class T>
concept OverridesMouseOver = !requires {
  requires std::is_same_v<decltype(&T::OnMouseOver), void (Component::*)()>;
};

template <class T>
const RecordInfo& DescribeClass() {
  if constexpr (HasFields<T>) {
    return DescribeRecord<T>();
  } else {
    static const RecordInfo empty = [] {
      RecordInfo record;
      record.Name = TypeName<T>();
      record.Bases.push_back({TypeName<T>(), 0});
      return record;
    }();
    return empty;
  }
}

}  // namespace detail

template <class T>
const ClassInfo& ClassOf() {
  static const ClassInfo info = [] {
    ClassInfo c;
    c.FullName = TypeName<T>();
    c.Name = detail::WithoutNamespace(c.FullName);
    c.Create = []() -> Object* { return new T(); };
    c.Record = &detail::DescribeClass<T>;
    alignas(T) static char place[sizeof(T)];
    T* sample = reinterpret_cast<T*>(place);
    c.ObjectOffset = reinterpret_cast<char*>(static_cast<Object*>(sample)) - place;
    c.IsAsset = std::is_base_of_v<Asset, T>;
    c.IsRectangular = requires { requires T::IsRectangular; };
    c.HasUpdate = detail::OverridesUpdate<T>;
    c.HasLate = detail::OverridesLate<T>;
    c.HasMouseOver = detail::OverridesMouseOver<T>;
    return c;
  }();
  return info;
}

template <class T>
std::string SimpleName() {
  return detail::WithoutNamespace(TypeName<T>());
}

// Calls the listed method of that name on the first component of the object that has it.
bool CallByName(SceneObject& object, std::string_view method, const std::string& text = "");

#define ENGINE_JOIN_(A, B) A##B
#define ENGINE_JOIN(A, B) ENGINE_JOIN_(A, B)
// In the .cpp of a component or data-asset class: layouts, clip events, scripts and Clone find it.
// REGISTER_AS gives the second bearer of a name a tag with its namespace.
#define REGISTER(CLASS)                                                     \
  [[maybe_unused]] static const bool ENGINE_JOIN(registered, __COUNTER__) = \
      ::engine::detail::RegisterClass(::engine::ClassOf<CLASS>())
#define REGISTER_AS(CLASS, TAG)                                             \
  [[maybe_unused]] static const bool ENGINE_JOIN(registered, __COUNTER__) = \
      ::engine::detail::RegisterClass(::engine::ClassOf<CLASS>(), TAG)

}  // namespace engine
