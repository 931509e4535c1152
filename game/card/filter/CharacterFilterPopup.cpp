/*
 * Collects the characters whose toggles are on, afresh at each call, and counts them.
 */
#include "game/card/filter/CharacterFilterPopup.h"

#include "game/card/filter/FilterChoice.h"
#include "game/net/records/Kinds.h"

REGISTER(CharacterFilterPopup);

void CharacterFilterPopup::OnInitialization() {
  FilterPopupBase::OnInitialization();
  for (auto& holder : CharacterButtonHolders) holder.ShowCharacter();
}

FilterChoice<CorvaneServer::CharacterKind> CharacterFilterPopup::Choice() const {
  FilterChoice<CorvaneServer::CharacterKind> choice;
  for (auto& holder : CharacterButtonHolders) choice.Add(holder.Button, holder.Character);
  return choice;
}

int CharacterFilterPopup::GetSelectedCharacterCount() const {
  // Counts distinct characters, so two selected holders of the same character add one here, while
  // GetSelectabeCharacterCount counts both.
  int count = Choice().Count();
  return count != 0 ? count : GetSelectabeCharacterCount();
}
