/*
 * Settles what the acting unit does. ChosenCommand checks a request against the actor's skills,
 * their recasts and their reach, while SensibleCommand searches for a skill and a target itself;
 * both ask Aim whom a skill can reach. The state must already name the actor. A command's target
 * points into the state's list of fighters, so it has to be used before the next wave is entered.
 */
#include "server/battle/combat/Tactics.h"

#include "server/battle/BattlePlan.h"
#include "server/battle/combat/Aim.h"
#include "server/battle/combat/CombatState.h"
#include "server/battle/combat/Damage.h"
#include "server/core/Refusal.h"

namespace server {

namespace {

constexpr int WorthHealingBelow = 60;  // percent of HP

bool IsCastable(const Fighter& user, size_t index, const SkillRow& skill) {
  // Silence seals only skills with a recast, so one without stays open to a silenced unit.
  bool isSealed = skill.Recast > 0 && user.Has(StatusKind::Silence);
  return skill.Trigger == SkillTrigger::Command && user.Recasts[index] == 0 && !isSealed;
}

bool CanBeRevived(const Fighter& fighter) { return !fighter.Stands() && !fighter.Has(StatusKind::AntiRevive); }

// A skill that begins by healing or reviving waits until somebody needs one of its effects.
bool IsOfUse(const SkillRow& skill, const std::vector<Fighter*>& candidates) {
  using enum SkillEffectKind;
  SkillEffectKind first = skill.Effects.front().Kind;
  // Only the first effect decides: an attack that also heals is of use as soon as it reaches
  // someone, hurt friends or not. The skill must have at least one effect.
  if (first != Heal && first != Revive) return !candidates.empty();
  for (const SkillEffect& effect : skill.Effects) {
    for (const Fighter* friendly : candidates) {
      // Strictly below: of 1000 HP, 599 counts as hurt and 600 does not.
      bool isHurt = friendly->Stands() && friendly->Hp < friendly->PercentOfHp(WorthHealingBelow);
      if ((effect.Kind == Heal && isHurt) || (effect.Kind == Revive && CanBeRevived(*friendly))) return true;
    }
  }
  return false;
}

}  // namespace

Command ChosenCommand(const Catalogue& catalogue, CombatState& state, const BattleExecuteSkillRequest& choice) {
  const Fighter& actor = state.Actor();
  // Makes ids from the slots just as the unit's description does, so they match what the client
  // was shown.
  auto own = std::ranges::find(actor.Skills, choice.SkillId,
                               [&](const CombatantSkill& skill) { return SkillIdOf(actor.Id, skill.Slot); });
  Require(own != actor.Skills.end(), "the actor has no such skill");
  Command command{actor.SkillOf(catalogue, *own), static_cast<size_t>(own - actor.Skills.begin()), nullptr};
  Require(IsCastable(actor, command.Index, *command.Skill.Row), "the skill cannot be cast now");
  const Aim aim(command.Skill.Row->Target);
  if (aim.Over != Aim::Spread::One) {
    Require(choice.TargetUnitId == 0, "the skill takes no target");
    return command;
  }
  command.Target = &state.Get(choice.TargetUnitId);
  // Candidates and Get both point into the state's fighters, so comparing addresses compares
  // units.
  Require(std::ranges::count(aim.Candidates(state, actor), command.Target) > 0, "the skill does not reach that unit");
  return command;
}

Command SensibleCommand(const Catalogue& catalogue, CombatState& state) {
  const Fighter& actor = state.Actor();
  // Goes from the last skill down to index 0, which is taken unchecked; so the loop ends with a
  // command even when nothing else is ready. The actor needs at least one skill, since the start
  // would wrap around on an empty list.
  for (size_t index = actor.Skills.size() - 1;; index--) {
    Skill skill = actor.SkillOf(catalogue, actor.Skills[index]);
    const Aim aim(skill.Row->Target);
    if (index > 0 && !(IsCastable(actor, index, *skill.Row) && IsOfUse(*skill.Row, aim.Candidates(state, actor))))
      continue;
    return {skill, index, aim.Over == Aim::Spread::One ? SensibleTarget(state, actor, *skill.Row) : nullptr};
  }
}

Fighter* SensibleTarget(CombatState& state, const Fighter& user, const SkillRow& skill) {
  const Aim aim(skill.Target);
  std::vector<Fighter*> candidates = aim.Candidates(state, user);
  std::erase_if(candidates, [](const Fighter* fighter) { return !fighter->Stands() && !CanBeRevived(*fighter); });
  if (candidates.empty()) return nullptr;
  if (aim.At != Aim::Side::Rivals) {
    // Compares shares of HP, not points: 50 of 200 comes before 40 of 100. A fallen unit has a
    // share of 0 and so comes before those who stand.
    return *std::ranges::min_element(candidates, [](Fighter* a, Fighter* b) { return a->IsWeakerThan(*b); });
  }
  // Draws from the battle's dice, so asking twice moves them on twice and may give another target.
  if (!user.IsAlly) return state.Dice.OneOf(candidates);
  // False sorts before true, so rivals whose element the user beats come first, and the lowest HP
  // decides among them.
  return *std::ranges::min_element(
      candidates, {}, [&](Fighter* rival) { return std::pair(!Beats(user.Element, rival->Element), rival->Hp); });
}

}  // namespace server
