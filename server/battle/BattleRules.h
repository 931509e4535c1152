#pragma once
#include <string>
#include <vector>

#include "server/battle/BattlePlan.h"

// What a feature needs to have a battle fought.
namespace server {

enum class BattleEnd { Won, Lost, Withdrawn, Drawn };

struct BattleOutcome {
  BattleEnd End{};
  int TotalDamage = 0;            // HP that the rivals have lost
  std::vector<int> DamageByAlly;  // as in the plan; Burn and Poison count for who gave them
  std::vector<int> FallenRivals;  // by RivalId
  int RivalHp = 0;                // left in the wave that was reached
  int AllyTurns = 0;
  int TurnsLeft = 0;  // of the limit

  bool IsWon() const { return End == BattleEnd::Won; }
};

// `const BattleRules arenaRules("arena", SettleArena);` settles the battles whose plan bears that name: each exactly
// once, however it ends, inside the action that ends it.
struct BattleRules {
  using SettleFunction = BattleResultResponse (*)(Call&, const BattlePlan&, const BattleOutcome&);
  using KnowsFunction = bool (*)(const Catalogue&, const BattlePlan&);

  // `knows` tells whether the rows that it needs for the settlement are still there.
  BattleRules(std::string name, SettleFunction settle, KnowsFunction knows = nullptr);
  // Throws std::logic_error for an unknown name.
  static const BattleRules& Named(const std::string& name);

  const SettleFunction Settle;
  const KnowsFunction Knows;
};

// A player has one battle of each kind at most: an older one is retired first. It is fought with the player's dice.
void OpenBattle(Call& call, BattlePlan plan);
// One whose stage, place, enemies or skills have been taken out of the tables counts as closed until they are back.
bool HasOpenBattle(Call& call, BattleKind kind);
// Settles the open battle, if there is one, as it stands. For a start whose checks depend on that.
void RetireOpenBattle(Call& call, BattleKind kind);

// A whole battle on auto, outside of any player's state. One that drags on is a draw.
BattleOutcome PlayOut(const Catalogue& catalogue, const BattlePlan& plan, Dice dice);

// What the targets among these rivals have dropped in a battle of the nymph event.
int EventPointsOf(const BattlePlan& plan, const std::vector<int>& fallenRivals);

}  // namespace server
