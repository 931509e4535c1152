#pragma once
#include "server/core/tables/Skill.h"

// What the actor of a turn may choose, and what the server chooses for it.
namespace server {

struct CombatState;
struct Fighter;

struct Command {
  server::Skill Skill;
  size_t Index;     // among its user's skills
  Fighter* Target;  // null for a skill that takes no single one
};

// Refuses what the client's panel and target buttons would not have offered.
Command ChosenCommand(const Catalogue& catalogue, CombatState& state, const BattleExecuteSkillRequest& choice);
// The highest skill that is ready and of use. Allies aim with sense, rivals by the dice.
Command SensibleCommand(const Catalogue& catalogue, CombatState& state);
// Of a skill for one; null when it reaches nobody.
Fighter* SensibleTarget(CombatState& state, const Fighter& user, const SkillRow& skill);

}  // namespace server
