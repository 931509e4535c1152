#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Fields.h"
#include "game/core/define/Card.h"
#include "game/net/records/Cards.h"
#include "server/core/fwd.h"

namespace server {

struct RarityRow {
  RarityKind Id{};
  int Strength = 0;  // percent
  int TopLevel = 0;  // without limit breaks
  int DrawWeight = 0;
  std::string CostumePrefix;
  int RuneSubEffects = 0;
  FIELDS(Id, Strength, TopLevel, DrawWeight, CostumePrefix, RuneSubEffects)
};

struct RoleRow {
  CardRoleKind Id{};
  int Hp = 0, Atk = 0, Def = 0;  // percent
  int Agi = 0;
  FIELDS(Id, Hp, Atk, Def, Agi)
};

struct CardRow {
  int Id = 0;
  CharacterKind Character{};
  RarityKind Rarity{};
  std::string Name;
  std::vector<std::string> Commands;  // rows of skills, as the next two
  std::string Passive, LimitBreakSkill;
  std::string Line;  // which she says

  int TopLevel(const Catalogue& catalogue, int limitBreaks) const;
  Define::Card::Parameter ParameterAt(const Catalogue& catalogue, int level) const;
  std::string CostumeId(const Catalogue& catalogue) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Character, Rarity, Name, Commands, Passive, LimitBreakSkill, Line)
};

// That dress, or another one of the same girl when its row is gone: for a battle that has begun with her.
const CardRow& DressLike(const Catalogue& catalogue, int cardId);

// Level n to n + 1 takes n × Step experience.
struct LevelCurve {
  int Step;

  constexpr int StartOf(int level) const { return Step * level * (level - 1) / 2; }
  int LevelAt(int experience) const;
  // How far into its level: 0 to 1.
  float ShareAt(int experience) const;
};
inline constexpr LevelCurve CardLevels{400};

// HP, Atk and Def of a card or enemy whose percentages are all 100.
inline constexpr Define::Card::Parameter PlainParameter{.Mhp = 2000, .Atk = 200, .Def = 160};

// By the weights of the rarities, and even within one; if it says so, among the first rows only.
const CardRow& DrawCard(const Catalogue& catalogue, Dice& dice, size_t firstRows = SIZE_MAX);

}  // namespace server
