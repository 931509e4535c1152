#pragma once
#include <compare>
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string_view>
#include <type_traits>
#include <utility>

namespace engine {

class Object;

struct NullReference : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// The full name of a type, also of one that is only declared.
template <class T>
constexpr std::string_view TypeName() {
  std::string_view text = __PRETTY_FUNCTION__;
  size_t from = text.find("T = ") + 4;
  return text.substr(from, text.find_first_of(";]", from) - from);
}

namespace detail {

// What all references to one object share. It outlives the object until the last of them is gone.
struct Handle {
  Object* Target;
  int References = 0;
  int Id;
  bool IsRemoved = false;
  bool IsAsset = false;    // references keep an asset
  Object* Copy = nullptr;  // while its tree is being cloned
};

void Release(Handle* handle);
Handle* HandleOf(const Object* object);
[[noreturn]] void ThrowNull(std::string_view type);

// A reference without its type; all of them have this layout.
class AnyRef {
public:
  AnyRef() = default;
  AnyRef(void* pointer, Handle* handle) : Pointer(handle ? pointer : nullptr), Link(handle) {
    if (Link) Link->References++;
  }
  AnyRef(const AnyRef& other) : AnyRef(other.Pointer, other.Link) {}
  AnyRef(AnyRef&& other) noexcept
      : Pointer(std::exchange(other.Pointer, nullptr)), Link(std::exchange(other.Link, nullptr)) {}
  AnyRef& operator=(AnyRef other) noexcept {
    std::swap(Pointer, other.Pointer);
    std::swap(Link, other.Link);
    return *this;
  }
  ~AnyRef() {
    if (Link && --Link->References == 0) Release(Link);
  }

  bool IsLive() const { return Link && !Link->IsRemoved; }
  Object* Target() const { return IsLive() ? Link->Target : nullptr; }
  int Id() const { return Link ? Link->Id : 0; }

  void* Pointer = nullptr;
  Handle* Link = nullptr;
};

}  // namespace detail

// A checked handle on an object. Those on scene objects and components are weak and equal null from the object's
// removal on; those on assets keep the asset. Used on the game thread only.
template <class T>
class Ref : private detail::AnyRef {
public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(U* object)
      : AnyRef(const_cast<void*>(static_cast<const void*>(static_cast<T*>(object))), detail::HandleOf(object)) {}
  template <class U>
  requires(std::is_convertible_v<U*, T*> && !std::is_const_v<U>) Ref(U& object) : Ref(&object) {}
  template <class U>
  requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>) Ref(const Ref<U>& other)
      : AnyRef(static_cast<T*>(static_cast<U*>(other.Raw().Pointer)), other.Raw().Link) {}
  // The typed pointer may be that of an interface which is no Object itself.
  Ref(T* pointer, const AnyRef& holder) : AnyRef(pointer, pointer ? holder.Link : nullptr) {}

  T* Get() const { return IsLive() ? static_cast<T*>(Pointer) : nullptr; }
  T* operator->() const {
    if (!IsLive()) detail::ThrowNull(TypeName<T>());
    return static_cast<T*>(Pointer);
  }
  std::add_lvalue_reference_t<T> operator*() const { return *operator->(); }
  explicit operator bool() const { return IsLive(); }

  const detail::AnyRef& Raw() const { return *this; }
  detail::AnyRef& Raw() { return *this; }

  // Identity, also among removed objects.
  template <class U>
  friend bool operator==(const Ref& a, const Ref<U>& b) {
    return a.Raw().Link == b.Raw().Link;
  }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a.IsLive(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend std::strong_ordering operator<=>(const Ref& a, const Ref& b) { return a.Id() <=> b.Id(); }
};

template <class T>
Ref(T*) -> Ref<T>;

// Another view of the same object; none when it is not of that class.
template <class U, class T>
Ref<U> As(const Ref<T>& ref) {
  T* object = ref.Get();
  return object ? Ref<U>(dynamic_cast<U*>(object), ref.Raw()) : Ref<U>();
}

// Unique over objects and components, 0 for none.
template <class T>
int IdOf(const Ref<T>& ref) {
  return ref ? ref.Raw().Link->Id : 0;
}

}  // namespace engine

template <class T>
struct std::hash<engine::Ref<T>> {
  size_t operator()(const engine::Ref<T>& ref) const { return std::hash<const void*>()(ref.Raw().Link); }
};
