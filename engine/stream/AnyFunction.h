#pragma once
#include <new>
#include <type_traits>
#include <utility>

namespace engine::detail {

// A copyable function of two untyped arguments. Unlike a std::function it costs the compiler two small functions for
// each lambda and nothing for each signature.
class AnyFunction {
public:
  // `function` is the stored one.
  using Caller = void (*)(void* function, const void* first, const void* second);

  AnyFunction() = default;
  template <class F>
  AnyFunction(Caller call, F&& function) : _call(call) {
    using Stored = std::decay_t<F>;
    if constexpr (sizeof(Stored) <= sizeof(_small) && alignof(Stored) <= alignof(void*) &&
                  std::is_trivially_copyable_v<Stored>) {
      new (_small) Stored(static_cast<F&&>(function));
    } else {
      _large = new Stored(static_cast<F&&>(function));
      _manage = &Manage<Stored>;
    }
  }
  AnyFunction(const AnyFunction& other);
  AnyFunction(AnyFunction&& other) noexcept;
  AnyFunction& operator=(AnyFunction other) noexcept;
  ~AnyFunction();

  void Call(const void* first, const void* second = nullptr) const { _call(_large ? _large : _small, first, second); }
  explicit operator bool() const { return _call != nullptr; }

private:
  // Copies the function, or deletes it.
  template <class Stored>
  static void* Manage(void* function, bool isCopy) {
    if (isCopy) return new Stored(*static_cast<const Stored*>(function));
    delete static_cast<Stored*>(function);
    return nullptr;
  }

  Caller _call = nullptr;
  void* (*_manage)(void*, bool) = nullptr;
  void* _large = nullptr;
  alignas(void*) mutable char _small[16] = {};
};

}  // namespace engine::detail
