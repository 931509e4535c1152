#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

struct Deck;
struct Enemy;
struct Skill;

struct CombatantSkill {
  std::string RowId;
  int Slot = 0;
  int Level = 1;
  FIELDS(RowId, Slot, Level)
};

// A main card or an enemy as it enters a battle. What happens to the card afterwards changes nothing here.
struct Combatant {
  int CardId = 0, UserCardId = 0, LimitBreaks = 0;  // of a card
  int EnemyType = 0;                                // of an enemy
  ElementKind Element{};
  int Level = 1;
  int Mhp = 0, Atk = 0, Def = 0, Agi = 0, Acc = 0, Res = 0;
  int StartHp = 0;  // of one that earlier battles have worn down; 0: all
  bool IsBoss = false;
  bool IsLeader = false;  // its limit-break skill is at work
  std::vector<CombatantSkill> Skills;

  Skill SkillOf(const Catalogue& catalogue, const CombatantSkill& skill) const;
  FIELDS(CardId, UserCardId, LimitBreaks, EnemyType, Element, Level, Mhp, Atk, Def, Agi, Acc, Res, StartHp, IsBoss,
         IsLeader, Skills)
};

// One side of a wave, by position.
using Party = std::vector<Combatant>;

// The units that have a main card, with runes, sub cards and the leader's skill. Refuses a deck that has none.
Party PartyOf(Call& owner, const Deck& deck);
// Main cards alone, which may be nobody's.
Party PartyOf(const Catalogue& catalogue, const std::vector<OwnedCard>& cards);
Party PartyOf(const std::vector<Enemy>& enemies);
// More HP and Atk for all.
void Strengthen(Party& party, int percent);

}  // namespace server
