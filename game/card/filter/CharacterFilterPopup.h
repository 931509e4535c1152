/*
 * A popup that offers a list of characters and gives out the chosen ones as a set.
 */
#pragma once
#include "game/card/filter/FilterChoice.h"
#include "game/card/filter/FilterPopupBase.h"

class CharacterFilterPopup : public FilterPopupBase {
public:
  std::vector<CharacterButtonHolder> CharacterButtonHolders;

  void OnInitialization() override;

  FilterChoice<CorvaneServer::CharacterKind> Choice() const;
  // With none chosen, all count.
  int GetSelectedCharacterCount() const;
  // Counts the holders, whatever the state of their toggles.
  int GetSelectabeCharacterCount() const { return static_cast<int>(CharacterButtonHolders.size()); }

  FIELDS_ON(FilterPopupBase, CharacterButtonHolders)
};
