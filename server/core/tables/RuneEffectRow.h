#pragma once
#include <string>

#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

struct RuneEffectRow {
  int Id = 0;
  std::string Parameter, ValueKind;  // as the client knows them: "atk", "ratio"
  int Value = 0;                     // for each step of rarity
  std::string Description;           // of the runes that have it as their main effect

  std::string EffectKind() const { return Parameter + "_" + ValueKind; }
  bool GivesElement() const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Parameter, ValueKind, Value, Description)
};

// There is a rune for each main effect and rarity.
constexpr int RuneIdOf(int effect, RarityKind rarity) { return 10 * effect + static_cast<int>(rarity); }
constexpr int EffectOfRune(int runeId) { return runeId / 10; }
constexpr RarityKind RarityOfRune(int runeId) { return static_cast<RarityKind>(runeId % 10); }

}  // namespace server
