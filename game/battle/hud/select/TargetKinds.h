#pragma once
#include "game/core/define/Battle.h"

// What the kind of a skill's target means for choosing one.
namespace TargetKinds {

using Kind = Define::Battle::TargetKind;

// The others hit all or some, and any tap only confirms them.
constexpr bool IsSingle(Kind kind) {
  return kind == Kind::DamageTargetOne || kind == Kind::DebuffTargetOne || kind == Kind::BuffTargetOne ||
         kind == Kind::ReviveTargetOne || kind == Kind::MySelf || kind == Kind::BuffTargetOneDead;
}

constexpr bool AimsAtRivals(Kind kind) { return kind >= Kind::DamageTargetOne && kind <= Kind::DebuffTargetAll; }

constexpr bool AimsAtAllies(Kind kind) {
  return (kind >= Kind::BuffTargetOne && kind <= Kind::ReviveTargetOne) || kind == Kind::BuffTargetOneDead;
}

constexpr bool Accepts(Kind kind, bool isDead) {
  return kind == Kind::BuffTargetOneDead || isDead == (kind == Kind::ReviveTargetOne);
}

}  // namespace TargetKinds
