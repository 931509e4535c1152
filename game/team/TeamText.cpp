/*
 * Fetches a team text and fills its placeholder with an escaped value.
 */
#include "game/team/TeamText.h"

#include "engine/text/Markup.h"
#include "game/core/StringExtensions.h"
#include "game/core/TextManager.h"
#include "game/core/define/Name.h"

std::string TeamText(const char* key, const std::string& value) {
  // A missing row gives an empty text and no failure.
  std::string text = TextManager::Get(Define::Name::Master::TeamText, key).value_or("");
  return StringExtensions::Replace(text, "{0}", engine::EscapeMarkup(value));
}
