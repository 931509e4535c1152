/*
 * Lets code read and change the fields of a class without knowing its type. FIELDS gives the class
 * a VisitFields, which hands the object, the text of the list and the members to a visitor.
 * DescribeRecord runs this once on a sample with a RecordBuilder, which notes names, offsets and
 * types. TypeOf describes a single type: an overload of FillType sets its kind and the functions
 * that reach into a value through untyped pointers. Both keep their result in a static made at
 * first use.
 */
#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>

#include "engine/reflect/TypeInfo.h"

// FIELDS(a, b, METHOD(F)) as the last line of a class lists what layouts, Clone, CSV, JSON, DeepCopy and scripts see of
// it; FIELDS_ON(Base, …) puts the base's list before. AS(Name, _member) lists a member under another name.
#define FIELDS(...)                                                                       \
public:                                                                                   \
  template <class FieldVisitor>                                                           \
  void VisitFields(FieldVisitor& visitor) {                                               \
    ::engine::detail::VisitList(visitor, *this, #__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
  }
#define FIELDS_ON(BASE, ...)                                                              \
public:                                                                                   \
  template <class FieldVisitor>                                                           \
  void VisitFields(FieldVisitor& visitor) {                                               \
    BASE::VisitFields(visitor);                                                           \
    ::engine::detail::VisitList(visitor, *this, #__VA_ARGS__ __VA_OPT__(, ) __VA_ARGS__); \
  }
// Takes the class from this, so it works only inside a member function, where FIELDS places it.
#define METHOD(FUNCTION) ::engine::detail::MakeMethod(&std::remove_reference_t<decltype(*this)>::FUNCTION)
// The other name lives on only in the text of the list, because the # operator takes the arguments
// before they are expanded.
#define AS(NAME, MEMBER) MEMBER

namespace engine {

namespace detail {

// MakeMethod sets one of the two pointers, chosen by the method's parameters, and leaves the other
// null.
template <class C>
struct Method {
  void (C::*Plain)() = nullptr;
  void (C::*WithText)(const std::string&) = nullptr;
};
template <class C>
Method<C> MakeMethod(void (C::*method)()) {
  return {method, nullptr};
}
template <class C>
Method<C> MakeMethod(void (C::*method)(const std::string&)) {
  return {nullptr, method};
}
template <class T>
inline constexpr bool IsMethod = false;
template <class C>
inline constexpr bool IsMethod<Method<C>> = true;

// "a, METHOD(F), AS(Name, _b)" → "a", "F", "Name"
std::vector<std::string> SplitNames(std::string_view list);

// A visitor with List(self, names, members…) takes a whole list at once, any other is called as visitor(name, member).
template <class V, class C, class... M>
void VisitList(V& visitor, C& self, const char* names, M&&... members) {
  if constexpr (requires { visitor.List(self, names, members...); }) {
    visitor.List(self, names, members...);
  } else {
    // C is the class whose own list is running, also when a derived class calls its base, so the
    // names are the same at each call and are split only once.
    static const std::vector<std::string> split = SplitNames(names);
    // The fold below runs from left to right, which keeps names and members in step.
    size_t i = 0;
    (visitor(split[i++], members), ...);
  }
}

// Gives HasFields something to pass to VisitFields. A class that merely inherits VisitFields meets
// the concept too and is described by its base's list.
struct NoVisitor {
  template <class... A>
  void List(A&&...) {}
};
template <class T>
concept HasFields = requires(T& t, NoVisitor& v) {
  t.VisitFields(v);
};

}  // namespace detail

class RecordBuilder {
public:
  // The start is that of the whole sample object; offsets are counted from it, also for members of
  // a base.
  RecordBuilder(RecordInfo& info, void* start) : _info(info), _start(static_cast<char*>(start)) {}

  template <class C, class... M>
  void List(C& self, const char* names, M&&... members) {
    // Runs once for each list, the base's before the derived one, with the place of that class
    // within the sample.
    EnterClass(TypeName<C>(), static_cast<char*>(static_cast<void*>(&self)) - _start);
    std::vector<std::string> split = detail::SplitNames(names);
    size_t i = 0;
    (Add(self, std::move(split[i++]), members), ...);
  }
  void Finish();

private:
  template <class Self, class M>
  void Add(Self& self, std::string name, M& member) {
    if constexpr (detail::IsMethod<std::remove_const_t<M>>) {
      AddMethod(self, std::move(name), member);
    } else {
      AddField(std::move(name), &member, TypeOf<std::remove_const_t<M>>());
    }
  }
  template <class C>
  void AddMethod(C& self, std::string name, const detail::Method<C>& method) {
    MethodInfo info{std::move(name), nullptr, static_cast<char*>(static_cast<void*>(&self)) - _start, {}};
    // Pointers to methods have a different type for each class, so their bytes are stored in a
    // common buffer. Call knows C and copies them back into a pointer of the right type.
    auto keep = [&](auto pointer) {
      static_assert(sizeof(pointer) <= sizeof(info.Function));
      std::memcpy(info.Function, &pointer, sizeof(pointer));
    };
    if (method.Plain) {
      keep(method.Plain);
      // Captures nothing, as the method comes out of m. A text given to a method without a
      // parameter is dropped.
      info.Call = [](void* object, const MethodInfo& m, const std::string&) {
        void (C::*pointer)();
        std::memcpy(&pointer, m.Function, sizeof(pointer));
        (m.Self<C>(object)->*pointer)();
      };
    } else {
      keep(method.WithText);
      info.Call = [](void* object, const MethodInfo& m, const std::string& text) {
        void (C::*pointer)(const std::string&);
        std::memcpy(&pointer, m.Function, sizeof(pointer));
        (m.Self<C>(object)->*pointer)(text);
      };
    }
    _info.Methods.push_back(std::move(info));
  }
  void AddField(std::string name, const void* member, const TypeInfo& type);
  void EnterClass(std::string_view name, ptrdiff_t offset);

  RecordInfo& _info;
  char* _start;
};

namespace detail {

// Carries a type as an empty value, so that FillType can be chosen by overload without an object
// of that type.
template <class T>
struct TypeTag {
  using Type = T;
};

// Assigns and does not construct, so the target must already be a living T.
template <class T>
void CopyValue(void* to, const void* from) {
  *static_cast<T*>(to) = *static_cast<const T*>(from);
}

// Serves types without an overload of their own. The test for bool comes first because bool also
// counts as integral. A type that fits no branch keeps the kind it started with.
template <class T>
void FillType(TypeInfo& type, TypeTag<T>) {
  if constexpr (std::is_same_v<T, bool>) {
    type.Kind = ValueKind::Bool;
  } else if constexpr (std::is_enum_v<T>) {
    type.Kind = ValueKind::Int;
    type.IsSigned = std::is_signed_v<std::underlying_type_t<T>>;
    if constexpr (HasNames<T>) type.Enum = &DescribeEnum(T{});
  } else if constexpr (std::is_integral_v<T>) {
    type.Kind = ValueKind::Int;
    type.IsSigned = std::is_signed_v<T>;
  } else if constexpr (HasFields<T>) {
    type.Kind = ValueKind::Record;
    // Stored as a function and not called here: a record holding a list of its own type would
    // otherwise ask for its description while that is still being made. The same goes for Element
    // below.
    type.Record = &DescribeRecord<T>;
  }
}

// These are no templates, so they win over the general FillType for exactly their type.
#define ENGINE_VALUE_TYPE(TYPE, KIND) \
  inline void FillType(TypeInfo& type, TypeTag<TYPE>) { type.Kind = ValueKind::KIND; }
ENGINE_VALUE_TYPE(float, Float)
ENGINE_VALUE_TYPE(double, Double)
ENGINE_VALUE_TYPE(std::string, Text)
ENGINE_VALUE_TYPE(engine::Vec2, Vec2)
ENGINE_VALUE_TYPE(engine::Vec3, Vec3)
ENGINE_VALUE_TYPE(engine::Vec4, Vec4)
ENGINE_VALUE_TYPE(engine::Quat, Quat)
ENGINE_VALUE_TYPE(engine::Color, Color)
ENGINE_VALUE_TYPE(engine::Rect, Rect)
ENGINE_VALUE_TYPE(engine::Curve, Curve)
ENGINE_VALUE_TYPE(engine::Gradient, Gradient)
ENGINE_VALUE_TYPE(engine::DateTime, DateTime)
#undef ENGINE_VALUE_TYPE

template <class T>
void FillType(TypeInfo& type, TypeTag<Ref<T>>) {
  // The target gets nothing but its name, so describing a reference does not describe the class
  // behind it, and two classes can refer to each other.
  type.Kind = ValueKind::Ref;
  static const TypeInfo target{.Name = TypeName<T>()};
  type.Element = []() -> const TypeInfo& { return target; };
}

// What is the same for every Rec.
void FillSharedType(TypeInfo& type);

template <class T>
void FillType(TypeInfo& type, TypeTag<Rec<T>>) {
  FillSharedType(type);
  type.Element = &TypeOf<T>;
  type.Edit = [](void* rec) -> void* { return &static_cast<Rec<T>*>(rec)->Edit(); };
  type.Empty = []() -> const void* { return &*Rec<T>(); };
}

template <class T>
void FillType(TypeInfo& type, TypeTag<std::optional<T>>) {
  type.Kind = ValueKind::Optional;
  type.Element = &TypeOf<T>;
  // Reading an empty optional gives null and leaves it empty, while Edit first puts in a default
  // value. Code that only looks must therefore use Read.
  type.Read = [](const void* value) -> const void* {
    auto& typed = *static_cast<const std::optional<T>*>(value);
    return typed ? &*typed : nullptr;
  };
  type.Edit = [](void* value) -> void* {
    auto& typed = *static_cast<std::optional<T>*>(value);
    return typed ? &*typed : &typed.emplace();
  };
  type.Reset = [](void* value) { static_cast<std::optional<T>*>(value)->reset(); };
}

template <class T>
void FillType(TypeInfo& type, TypeTag<Rx<T>>) {
  type.Kind = ValueKind::Reactive;
  type.Element = &TypeOf<T>;
  type.Read = [](const void* value) -> const void* { return &static_cast<const Rx<T>*>(value)->Value(); };
  type.Edit = [](void* value) -> void* { return &static_cast<Rx<T>*>(value)->Edit(); };
}

template <class T>
void FillType(TypeInfo& type, TypeTag<std::vector<T>>) {
  static_assert(!std::is_same_v<T, bool>, "a list of bool has no addressable elements");
  using List = std::vector<T>;
  type.Kind = ValueKind::List;
  type.Element = &TypeOf<T>;
  type.Count = [](const void* list) { return static_cast<const List*>(list)->size(); };
  type.Clear = [](void* list) { static_cast<List*>(list)->clear(); };
  type.Reserve = [](void* list, size_t n) { static_cast<List*>(list)->reserve(n); };
  // The index is not checked and must be below Count. Pointers from At and Append hold only until
  // the list grows beyond its reserved room.
  type.At = [](void* list, size_t i) -> void* { return &(*static_cast<List*>(list))[i]; };
  type.Append = [](void* list) -> void* { return &static_cast<List*>(list)->emplace_back(); };
}

// One body for the three kinds of map; the type of the values is taken from what the index
// operator returns.
template <class M>
void FillMap(TypeInfo& type) {
  using T = std::remove_reference_t<decltype(std::declval<M&>()[std::string()])>;
  type.Kind = ValueKind::Map;
  type.Element = &TypeOf<T>;
  // In the standard maps a key that is already there gives its present value and no second entry.
  type.AppendKey = [](void* map, std::string key) -> void* { return &(*static_cast<M*>(map))[key]; };
  // The context is passed through untouched and gives the plain function its state.
  type.ForEach = [](const void* map, void* context, void (*f)(void*, const std::string&, const void*)) {
    for (auto& [key, value] : *static_cast<const M*>(map)) f(context, key, &value);
  };
  type.Clear = [](void* map) { *static_cast<M*>(map) = M(); };
}
template <class T>
void FillType(TypeInfo& type, TypeTag<OrderedMap<std::string, T>>) {
  FillMap<OrderedMap<std::string, T>>(type);
}
template <class T>
void FillType(TypeInfo& type, TypeTag<std::map<std::string, T>>) {
  FillMap<std::map<std::string, T>>(type);
}
template <class T>
void FillType(TypeInfo& type, TypeTag<std::unordered_map<std::string, T>>) {
  FillMap<std::unordered_map<std::string, T>>(type);
}

}  // namespace detail

template <class T>
const TypeInfo& TypeOf() {
  static const TypeInfo type = [] {
    TypeInfo info;
    info.Name = TypeName<T>();
    info.Size = sizeof(T);
    info.IsPlain = std::is_trivially_copyable_v<T>;
    if constexpr (std::is_copy_assignable_v<T>) info.Copy = &detail::CopyValue<T>;
    if constexpr (requires(T value, std::string_view text) { value.FromText(text); }) {
      info.FromText = [](void* value, std::string_view text) -> bool { return static_cast<T*>(value)->FromText(text); };
    }
    // Comes last, so an overload may replace what was set above.
    FillType(info, detail::TypeTag<T>());  // found through its second argument
    return info;
  }();
  return type;
}

template <class T>
const RecordInfo& DescribeRecord() {
  static const RecordInfo info = [] {
    RecordInfo record;
    record.Name = TypeName<T>();
    // Addresses of members need a living object, so T must have a default constructor, which runs
    // here once more than for real objects. The sample goes away, but the offsets hold for other
    // objects of T.
    auto sample = std::make_unique<T>();
    RecordBuilder builder(record, sample.get());
    sample->VisitFields(builder);
    builder.Finish();
    return record;
  }();
  return info;
}

}  // namespace engine
