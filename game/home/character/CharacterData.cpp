/*
 * Searches the loaded profiles in order for the chosen kind and returns the first match.
 */
#include "game/home/character/CharacterData.h"

REGISTER(CharacterData);

engine::Rec<CorvaneServer::CharacterProfileResponse> CharacterData::CurrentProfile() const {
  for (const auto& profile : CharacterProfileList.Value()->List) {
    if (profile->CharacterKind == CurrentCharacterKind.Value()) return profile;
  }
  return {};
}
