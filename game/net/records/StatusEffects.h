#pragma once
#include "game/net/records/Battle.h"

namespace CorvaneServer {

// None for a number that this version does not know. Without a default, so that each new status takes its side here.
constexpr std::optional<bool> IsGood(BattleLogStatusEffectKind kind) {
  switch (kind) {
    using enum BattleLogStatusEffectKind;
    case AntiDamage:
    case Barrier:
    case Endure:
    case Immunity:
    case AtkUp:
    case DefUp:
    case AgiUp:
    case AccUp:
    case ResUp:
    case CriticalRateUp:
    case ReceivingCriticalRateDown:
    case AutoCure:
    case BuffCounterAttack:
      return true;
    case AntiCure:
    case AntiRevive:
    case Burn:
    case Confusion:
    case Freeze:
    case Paralysis:
    case AtkDown:
    case DefDown:
    case AgiDown:
    case AccDown:
    case ResDown:
    case Taunt:
    case Stun:
    case Brand:
    case Sleep:
    case Oblivion:
    case Silence:
    case MissRateUp:
    case SlipDamage:
    case AntiBuff:
    case Poison:
      return false;
  }
  return {};
}

}  // namespace CorvaneServer
