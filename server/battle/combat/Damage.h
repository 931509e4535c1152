#pragma once
#include "game/net/records/Kinds.h"
#include "server/core/fwd.h"

namespace server {

struct Fighter;

// Fire beats Thunder beats Water beats Fire; Light and Dark beat each other.
bool Beats(ElementKind attacker, ElementKind defender);
bool IsWeakAgainst(ElementKind attacker, ElementKind defender);

// One hit, before any barrier.
struct Blow {
  int Damage = 0;
  bool IsCritical = false, IsSmash = false, IsMiss = false;
};
Blow RollBlow(const Fighter& attacker, const Fighter& defender, int power, Dice& dice);

}  // namespace server
