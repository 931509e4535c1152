/*
 * Copies, moves and destroys a stored function; for one on the heap only _manage still knows the
 * type.
 */
#include "engine/stream/AnyFunction.h"

#include <cstring>

namespace engine::detail {

// _manage has to be declared before _large, whose initializer calls it.
AnyFunction::AnyFunction(const AnyFunction& other)
    : _call(other._call), _manage(other._manage), _large(other._large ? _manage(other._large, true) : nullptr) {
  // Small functions are trivially copyable, so their bytes are enough.
  std::memcpy(_small, other._small, sizeof(_small));
}

AnyFunction::AnyFunction(AnyFunction&& other) noexcept
    : _call(std::exchange(other._call, nullptr)), _manage(other._manage), _large(std::exchange(other._large, nullptr)) {
  std::memcpy(_small, other._small, sizeof(_small));
}

// The parameter leaves with the old function and destroys it.
AnyFunction& AnyFunction::operator=(AnyFunction other) noexcept {
  std::swap(_call, other._call);
  std::swap(_manage, other._manage);
  std::swap(_large, other._large);
  std::swap(_small, other._small);
  return *this;
}

AnyFunction::~AnyFunction() {
  if (_large) _manage(_large, false);
}

}  // namespace engine::detail
