#pragma once
#include <vector>

#include "engine/reflect/Fields.h"
#include "server/core/tables/RuneEffectRow.h"

namespace server {

struct OwnedRune {
  static constexpr int TopPolish = 5;

  int Id = 0;  // the user rune id, unique in the world; 0: nobody's
  int RuneId = 0;
  std::vector<int> SubEffects;  // rows of rune_effects, each of N size
  ElementKind SubElement{};     // if one of its effects gives one
  int Polish = 0;               // each step adds a fifth of the main effect

  bool CanBePolished(const Catalogue& catalogue) const;
  FIELDS(Id, RuneId, SubEffects, SubElement, Polish)
};

// call.Mine<RuneBox>(). Who wears a rune stands in OwnedCard::UserRuneId alone.
struct RuneBox {
  std::vector<OwnedRune> Runes;  // oldest first, the worn ones too
  int Places = 300;

  // Null for a rune that is not the player's; Get refuses it. A rune that comes or goes ends all references.
  const OwnedRune* Find(int userRuneId) const;
  const OwnedRune& Get(int userRuneId) const;
  OwnedRune& Get(int userRuneId);
  int FreePlaces() const { return Places - static_cast<int>(Runes.size()); }
  FIELDS(Runes, Places)
};

// Nobody's yet, with as many sub effects as its rarity has, all different, by the player's dice.
OwnedRune RollRune(Call& call, int runeId);
// Refuses when there is no place, unlike Grant. Rolls the sub element that it lacks; returns the rune with its id.
OwnedRune AddRune(Call& call, OwnedRune rune);
// A card that wears it is left without.
void RemoveRune(Call& call, int userRuneId);
// Null for a rune that is not worn.
const OwnedCard* WearerOf(Call& call, int userRuneId);
int UnequipCost(const OwnedRune& rune);  // bells

// The one record of a rune, with the card that wears it.
Rec<RuneUserRuneResponse> DescribeRune(Call& call, const OwnedRune& rune);
// Without an owner: for rewards.
Rec<RuneUserRuneResponse> DescribeRune(const Catalogue& catalogue, const OwnedRune& rune);

}  // namespace server
