/*
 * Writes each pair followed by "&" and then cuts the last character, which for an empty form is
 * the "?" itself.
 */
#include "game/net/FormData.h"

namespace Corvane::Framework {

std::string FormData::ToString() const {
  std::string text = "?";
  for (auto& [key, value] : *this) text += key + "=" + value + "&";
  text.pop_back();
  return text;
}

}  // namespace Corvane::Framework
