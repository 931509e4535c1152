/*
 * Reads from a season's id whether it marks a birthday and whose, by searching the text and then
 * splitting it at the underscores.
 */
#include "game/core/define/Home.h"

#include "engine/math/Numbers.h"
#include "game/core/StringExtensions.h"
#include "game/net/records/Kinds.h"

namespace Define::Home::Season {

using CorvaneServer::CharacterKind;

// Matches the word anywhere in the id and is case-sensitive.
bool IsBirthDay(std::string_view seasonId) { return seasonId.find("birthday") != std::string_view::npos; }

std::vector<CharacterKind> GetBirthdayCharacterKindList(std::string_view seasonId) {
  std::vector<CharacterKind> characters;
  if (!IsBirthDay(seasonId)) return characters;
  for (const std::string& part : StringExtensions::Split(seasonId, '_')) {
    // A part without a number becomes 0, so "home" and "birthday" go through the same check as "3"
    // and "5".
    auto kind = static_cast<CharacterKind>(engine::ParseInt(part).value_or(0));
    // Keeps only numbers that have an enumerator's name, so the words drop out as long as 0 has
    // none. The order of the id is kept, and a number that occurs twice is listed twice.
    bool isCharacter = !engine::NameOf(kind).empty();
    if (isCharacter) characters.push_back(kind);
  }
  return characters;
}

}  // namespace Define::Home::Season
