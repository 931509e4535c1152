#pragma once
#include <string_view>
#include <vector>

namespace server {

struct CombatState;
struct Fighter;

// Whom a skill can reach, from its target text: "damage_1", "buff_all" …
struct Aim {
  enum class Side { Rivals, Friends, Self };
  enum class Spread { One, Random, All };

  explicit Aim(std::string_view target);

  Side At;
  Spread Over;
  bool TakesStanding, TakesFallen;

  // By position.
  std::vector<Fighter*> Candidates(CombatState& state, const Fighter& user) const;
};

}  // namespace server
