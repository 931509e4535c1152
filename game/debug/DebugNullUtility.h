#pragma once
#include <string>

#include "engine/reflect/ClassInfo.h"
#include "game/core/LogUtility.h"

namespace DebugNullUtility {

// Writes an error line with the type and the step for a reference to nothing, and says whether it was one.
template <class Reference>
bool IsNull(const Reference& reference, const std::string& message) {
  if (reference) return false;
  LogUtility::LogError(engine::SimpleName<std::remove_cvref_t<decltype(*reference)>>() + " is null. " + message);
  return true;
}

}  // namespace DebugNullUtility
