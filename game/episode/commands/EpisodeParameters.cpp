/*
 * Reads colours and enum members out of script text, logging an error and falling back to the
 * caller's default when nothing fits.
 */
#include "game/episode/commands/EpisodeParameters.h"

#include "engine/files/Log.h"
#include "engine/math/Numbers.h"
#include "game/script/Signs.h"

namespace Corvane::EpisodeEngine::EpisodeEngineUtility {

engine::Color ParseColor(const std::string& code, engine::Color defaultColor) {
  std::optional<engine::Color> color = engine::ParseColor(code);
  if (!color) engine::Log::Error("Invalid color format: " + code);
  return color.value_or(defaultColor);
}

int64_t ParseEnum(const engine::EnumInfo& members, const std::string& value, int64_t defaultValue) {
  std::optional<int> number = engine::ParseInt(value);
  for (const engine::EnumInfo::Entry& member : members.Entries) {
    // When the text is no integer, number is empty and equals no member's value, so the name alone
    // can match. Entries are tried in order: the first hit wins.
    if (number == member.Value || ScriptEngine::Signs::AreEqualIgnoringCase(member.Name, value)) return member.Value;
  }
  engine::Log::Error("The requested value '" + value + "' was not found.");
  return defaultValue;
}

}  // namespace Corvane::EpisodeEngine::EpisodeEngineUtility
