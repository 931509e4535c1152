#pragma once
#include <string>

namespace Define {

// A text that every installation sets for itself: addresses and tokens of outside services.
struct ConfiguredText {
  const char* Key;          // in the settings
  const char* Ending = "";  // what follows the setting
  // "" without the setting.
  operator std::string() const;
};

}  // namespace Define
