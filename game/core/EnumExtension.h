#pragma once
#include <stdexcept>
#include <string>

#include "engine/reflect/Enum.h"
#include "game/core/fwd.h"

namespace Corvane::Framework::EnumExtension {

// The label that ENUM_LABELS gives the value. Throws std::out_of_range when it has none.
template <class E>
const std::string& GetAlias(E value) {
  const std::string& label = engine::LabelOf(value);
  if (label.empty()) throw std::out_of_range("no label for " + std::to_string(static_cast<int64_t>(value)));
  return label;
}

// Whether every bit of the flag is set.
template <class E>
bool HasFlag(E self, std::type_identity_t<E> flag) {
  auto bits = static_cast<uint64_t>(flag);
  return (static_cast<uint64_t>(self) & bits) == bits;
}

}  // namespace Corvane::Framework::EnumExtension
