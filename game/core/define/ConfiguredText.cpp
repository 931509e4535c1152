/*
 * Reads the setting anew at each conversion; an empty setting drops the ending too.
 */
#include "game/core/define/ConfiguredText.h"

#include "engine/files/Config.h"

namespace Define {

ConfiguredText::operator std::string() const {
  std::string text = engine::Config::Text(Key);
  return text.empty() ? text : text + Ending;
}

}  // namespace Define
