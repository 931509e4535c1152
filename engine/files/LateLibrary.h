#pragma once

namespace engine::detail {

// A library of the system that is loaded with the first call into it, on the thread that makes it.
class LateLibrary {
public:
  constexpr explicit LateLibrary(const char* file) : _file(file) {}
  // Throws when the library or the function is missing.
  void* Find(const char* function) const;

private:
  const char* _file;
};

}  // namespace engine::detail

// In a namespace of our own: calls by that name then find the function in the library.
#define LATE_FUNCTION(library, name)                                                    \
  constexpr auto name = [](auto... values) {                                            \
    static const auto found = reinterpret_cast<decltype(&::name)>(library.Find(#name)); \
    return found(values...);                                                            \
  };
