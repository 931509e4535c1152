/*
 * Rolls one hit out of attack, defence, elements and statuses. A weak element may miss, which ends
 * the roll at once; otherwise the base damage is spread a little and then scaled by whatever
 * applies. The dice are drawn in a fixed order, so equal dice and fighters give an equal blow.
 */
#include "server/battle/combat/Damage.h"

#include "server/battle/combat/Fighter.h"
#include "server/core/Dice.h"

namespace server {

namespace {

constexpr int PowerDivisor = 25;
constexpr int SpreadPerMille = 50;
constexpr int CriticalChance = 10, MissChance = 10;
constexpr int CriticalPercent = 150, StrongPercent = 150, WeakPercent = 60, BrandPercent = 125;

}  // namespace

bool Beats(ElementKind attacker, ElementKind defender) {
  using enum ElementKind;
  switch (attacker) {
    case Fire:
      return defender == Thunder;
    case Thunder:
      return defender == Water;
    case Water:
      return defender == Fire;
    case Light:
      return defender == Dark;
    case Dark:
      return defender == Light;
    default:
      return false;
  }
}

bool IsWeakAgainst(ElementKind attacker, ElementKind defender) {
  // Light and Dark beat each other, so without the second half each would count as weak against
  // the other and could miss.
  return Beats(defender, attacker) && !Beats(attacker, defender);
}

Blow RollBlow(const Fighter& attacker, const Fighter& defender, int power, Dice& dice) {
  bool isWeak = IsWeakAgainst(attacker.Element, defender.Element);
  if (isWeak && dice.Chance(MissChance)) return {.IsMiss = true};
  Blow blow{.IsCritical = dice.Chance(CriticalChance), .IsSmash = Beats(attacker.Element, defender.Element)};
  int64_t attack = attacker.Attack();
  // The attack is 64 bits wide so that its square times the power fits. The max keeps the divisor
  // above 0 when attack and defence are both 0.
  int64_t damage = power * attack * attack / std::max<int64_t>(attack + defender.Defence(), 1) / PowerDivisor;
  // A roll of 20 turns 900 into 918.
  damage = damage * (1000 + dice.Between(-SpreadPerMille, SpreadPerMille)) / 1000;
  auto scale = [&](bool holds, int percent) { damage = holds ? damage * percent / 100 : damage; };
  scale(blow.IsCritical, CriticalPercent);
  scale(blow.IsSmash, StrongPercent);
  scale(isWeak, WeakPercent);
  scale(defender.Has(StatusKind::Brand), BrandPercent);
  blow.Damage = static_cast<int>(std::max<int64_t>(damage, 1));
  return blow;
}

}  // namespace server
