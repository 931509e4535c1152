/*
 * Turns a skill's target text into a side, a spread and two life filters, then lists the fighters
 * that pass; drawing one of them for One or Random is left to the caller.
 */
#include "server/battle/combat/Aim.h"

#include "server/battle/combat/CombatState.h"

namespace server {

Aim::Aim(std::string_view target)
    : At(target.starts_with("damage") || target.starts_with("debuff") ? Side::Rivals : Side::Friends),
      Over(target.ends_with("_all") ? Spread::All : Spread::One),
      TakesStanding(!target.starts_with("revive")),
      TakesFallen(!TakesStanding || target.ends_with("_dead")) {
  if (target.ends_with("_myself")) At = Side::Self;
  if (target.ends_with("_random")) Over = Spread::Random;
}

std::vector<Fighter*> Aim::Candidates(CombatState& state, const Fighter& user) const {
  std::vector<Fighter*> candidates;
  for (Fighter& fighter : state.Fighters) {
    // For Rivals both comparisons must be false, so an ally user reaches non-allies.
    bool isOfSide = At == Side::Self ? fighter.Id == user.Id : (fighter.IsAlly == user.IsAlly) == (At == Side::Friends);
    if (isOfSide && (fighter.Stands() ? TakesStanding : TakesFallen)) candidates.push_back(&fighter);
  }
  return candidates;
}

}  // namespace server
