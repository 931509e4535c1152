/*
 * Puts a combatant on the field and keeps its HP, gauge, statuses and recasts. Recasts has one
 * entry for each skill at the same index, which Describe relies on. LoseHp also does what falling
 * brings with it, so its callers need not clear the gauge or the statuses.
 */
#include "server/battle/combat/Fighter.h"

#include "server/battle/BattlePlan.h"
#include "server/core/tables/Skill.h"

namespace server {

namespace {

constexpr int SwayPercent = 30;

SkillKind KindOfSlot(int slot) {
  if (slot == Skill::PassiveSlot) return SkillKind::Passive;
  return slot == Skill::LimitBreakSlot ? SkillKind::Arousal : SkillKind::Command;
}

}  // namespace

// A StartHp of 0 means full HP, and one above Mhp is cut to it. The base is built first, so its
// members can be read here. Recasts begin at 0, which makes the skills ready at once.
Fighter::Fighter(const Combatant& combatant, int id, bool isAlly)
    : Combatant(combatant),
      Id(id),
      IsAlly(isAlly),
      Hp(StartHp > 0 ? std::min(StartHp, Mhp) : Mhp),
      Recasts(Skills.size()) {}

bool Fighter::Has(StatusKind kind) const {
  for (const BorneStatus& status : Statuses) {
    if (status.Kind == kind) return true;
  }
  return false;
}

// The pointer leads into Statuses and must not be kept once a status is added or ended.
BorneStatus* Fighter::Find(StatusKind kind) {
  auto found = std::ranges::find(Statuses, kind, &BorneStatus::Kind);
  return found == Statuses.end() ? nullptr : &*found;
}

void Fighter::End(StatusKind kind) {
  std::erase_if(Statuses, [&](const BorneStatus& status) { return status.Kind == kind; });
}

int Fighter::LoseHp(int amount) {
  // With 30 HP, a loss of 50 takes and returns 30; a fallen fighter returns 0.
  int lost = std::min(amount, Hp);
  Hp -= lost;
  if (Stands()) return lost;
  Gauge = 0;
  std::erase_if(Statuses, [](const BorneStatus& status) { return !OutlastsFalling(status.Kind); });
  return lost;
}

int Fighter::Swayed(int value, StatusKind up, StatusKind down) const {
  // Up and Down together cancel out. Alone, Up turns 300 into 390 and Down turns it into 210.
  return value * (100 + SwayPercent * (Has(up) - Has(down))) / 100;
}

Rec<BattleUnitResponse> Fighter::Describe() const {
  Rec<BattleUnitResponse> record;
  BattleUnitResponse& unit = record.Edit();
  unit.Id = Id;
  unit.Mhp = Mhp;
  unit.CurrentHp = Hp;
  unit.CurrentActionGauge = Gauge / GaugePoint;
  for (const BorneStatus& status : Statuses) unit.StatusEffects.emplace_back().Edit() = {status.Kind, status.Turns, 1};
  unit.SkillStates.resize(Skills.size());
  for (size_t i = 0; i < Skills.size(); i++) {
    unit.SkillStates[i].Edit() = {SkillIdOf(Id, Skills[i].Slot), KindOfSlot(Skills[i].Slot), Recasts[i]};
  }
  return record;
}

}  // namespace server
