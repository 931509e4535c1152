#pragma once
#include <string>
#include <vector>

#include "server/core/tables/Skill.h"

namespace server {

struct Aim;
struct BattlePlan;
struct CombatState;
struct Fighter;

// One use of a skill: it changes the fighters and writes down each change.
class Cast {
public:
  // A null skill is the work of the user's own statuses.
  Cast(const Catalogue& catalogue, const BattlePlan& plan, CombatState& state, Fighter& user, const Skill* skill);

  // The target is that of a skill for one.
  void Perform(Fighter* target);
  // The same with other effects than the skill's own.
  void Perform(const std::vector<SkillEffect>& effects, Fighter* target);
  // Burn, Poison and AutoCure.
  void WorkStatuses();
  // Names the status that costs the user its turn.
  void ShowHindrance(const StatusRow& status);

  // Hit or missed, each once.
  const std::vector<Fighter*>& Struck() const { return _struck; }
  // Absent while nothing has happened.
  Rec<BattleSkillLogResponse> Log() const;

private:
  using TextKind = BattleEffectLogTextKind;
  struct Text {
    TextKind Kind;
    std::string Words;
  };

  std::vector<Fighter*> Attack(const SkillEffect& effect, const Aim& aim, const std::vector<Fighter*>& targets);
  bool Strike(Fighter& target, int power);
  void Affect(Fighter& target, const SkillEffect& effect);
  void Heal(Fighter& target, int percent);
  void Revive(Fighter& target, int percent);
  void Cleanse(Fighter& target);
  void GiveStatus(Fighter& target, const SkillEffect& effect);
  bool IsCommand() const { return _skill && _skill->Row->Trigger == SkillTrigger::Command; }
  bool CanFell(const Fighter& target) const;
  void Write(const Fighter& target, const std::vector<Text>& texts);

  const Catalogue& _catalogue;
  const BattlePlan& _plan;
  CombatState& _state;
  Fighter& _user;
  const Skill* _skill;
  BattleSkillLogResponse _log;
  bool _beginsGroup = true;
  std::vector<Fighter*> _struck;
  std::vector<int> _writtenIds;
};

}  // namespace server
