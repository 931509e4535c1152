#pragma once
#include <algorithm>
#include <vector>

#include "game/net/records/Battle.h"
#include "server/battle/Combatant.h"

namespace server {

using StatusKind = BattleLogStatusEffectKind;

struct BorneStatus {
  StatusKind Kind{};
  int Turns = 0;
  int GiverId = 0;
  int Shield = 0;        // what a barrier still absorbs
  bool IsFresh = false;  // given in its bearer's running turn, which does not count
  FIELDS(Kind, Turns, GiverId, Shield, IsFresh)
};

// A combatant on the field.
struct Fighter : Combatant {
  static constexpr int FullGauge = 10000, GaugePoint = 100;  // the client shows points

  Fighter() = default;
  Fighter(const Combatant& combatant, int id, bool isAlly);

  int Id = 0;
  bool IsAlly = false;
  int Hp = 0;
  int Gauge = 0;
  std::vector<BorneStatus> Statuses;  // one of a kind
  std::vector<int> Recasts;           // as Skills
  bool HasGotUp = false;
  int DamageDealt = 0;

  bool Stands() const { return Hp > 0; }
  int PercentOfHp(int percent) const { return std::max(static_cast<int>(int64_t{Mhp} * percent / 100), 1); }
  bool IsWeakerThan(const Fighter& other) const { return int64_t{Hp} * other.Mhp < int64_t{other.Hp} * Mhp; }

  // With their Up and Down.
  int Attack() const { return Swayed(Atk, StatusKind::AtkUp, StatusKind::AtkDown); }
  int Defence() const { return Swayed(Def, StatusKind::DefUp, StatusKind::DefDown); }
  int Agility() const { return Swayed(Agi, StatusKind::AgiUp, StatusKind::AgiDown); }

  bool Has(StatusKind kind) const;
  BorneStatus* Find(StatusKind kind);
  void End(StatusKind kind);
  static bool OutlastsFalling(StatusKind kind) {
    return kind == StatusKind::AntiRevive || kind == StatusKind::Oblivion;
  }
  // Returns how much it had to lose.
  int LoseHp(int amount);

  Rec<BattleUnitResponse> Describe() const;
  FIELDS_ON(Combatant, Id, IsAlly, Hp, Gauge, Statuses, Recasts, HasGotUp, DamageDealt)

private:
  int Swayed(int value, StatusKind up, StatusKind down) const;
};

}  // namespace server
