/*
 * Applies one skill, or the work of the user's statuses, to the fighters and gathers the log of
 * it. Perform settles the targets through Aim and runs the effects in order: damage goes through
 * Attack and Strike and narrows the targets to those hit, the rest goes through Affect. Changes
 * end in Write, which describes the target as it is at that moment, so HP and statuses must be
 * changed first.
 */
#include "server/battle/combat/Cast.h"

#include "server/battle/BattlePlan.h"
#include "server/battle/combat/Aim.h"
#include "server/battle/combat/CombatState.h"
#include "server/battle/combat/Damage.h"
#include "server/core/Catalogue.h"

namespace server {

namespace {

// Percent of the bearer's HP.
constexpr int SlipShare = 6, BossSlipShare = 1, AutoCureShare = 10, BarrierShare = 20;
constexpr int LeastStatusChance = 10;

void AddOnce(std::vector<Fighter*>& fighters, Fighter* fighter) {
  if (std::ranges::count(fighters, fighter) == 0) fighters.push_back(fighter);
}

// Returns what gets through.
int PassBarrier(Fighter& target, int damage) {
  BorneStatus* barrier = target.Find(StatusKind::Barrier);
  if (!barrier) return damage;
  // 500 damage on a shield of 300 ends the status and returns 200; on a shield of 800 it returns 0
  // and leaves 300.
  int absorbed = std::min(damage, barrier->Shield);
  if ((barrier->Shield -= absorbed) == 0) target.End(StatusKind::Barrier);
  return damage - absorbed;
}

}  // namespace

// The references and the skill pointer are kept, so they must outlive the Cast. Perform reads
// _skill and needs one; only WorkStatuses and ShowHindrance do without.
Cast::Cast(const Catalogue& catalogue, const BattlePlan& plan, CombatState& state, Fighter& user, const Skill* skill)
    : _catalogue(catalogue),
      _plan(plan),
      _state(state),
      _user(user),
      _skill(skill),
      _log{.SkillId = skill ? SkillIdOf(user.Id, skill->Slot) : 0,
           .UnitId = user.Id,
           .SkillKind = skill ? skill->Row->Kind() : SkillKind::Passive} {}

void Cast::Perform(Fighter* target) { Perform(_skill->Effects(_catalogue), target); }

void Cast::Perform(const std::vector<SkillEffect>& effects, Fighter* target) {
  const Aim aim(_skill->Row->Target);
  std::vector<Fighter*> targets = target ? std::vector{target} : aim.Candidates(_state, _user);
  // The first effect decides when a random target is drawn. Damage draws anew in Attack for each
  // hit; otherwise one draw here serves all effects, so a heal and its status reach the same
  // fighter. The effects must not be empty.
  bool picksEachHit = effects.front().Kind == SkillEffectKind::Damage;
  if (aim.Over == Aim::Spread::Random && !picksEachHit) targets = {_state.Dice.OneOf(targets)};
  for (const SkillEffect& effect : effects) {
    _beginsGroup = true;
    if (effect.Kind == SkillEffectKind::Damage) {
      targets = Attack(effect, aim, targets);
    } else {
      for (Fighter* reached : targets) Affect(*reached, effect);
    }
  }
  if (!IsCommand()) return;
  // The client stages a command on the targets of its logs, so each needs one.
  for (Fighter* reached : targets) {
    if (std::ranges::count(_writtenIds, reached->Id) > 0) continue;
    Write(*reached, {{TextKind::Invalid, _catalogue.Text("battle.no_effect")}});
  }
}

// Returns who was hit: the skill's further effects are for those.
std::vector<Fighter*> Cast::Attack(const SkillEffect& effect, const Aim& aim, const std::vector<Fighter*>& targets) {
  std::vector<Fighter*> hit;
  for (int count = 0; count < effect.Hits; count++) {
    std::vector<Fighter*> standing = targets;
    // Filtered anew for each hit: a target felled by the first of 3 takes no more, and a random
    // draw falls on those still up.
    std::erase_if(standing, [](const Fighter* target) { return !target->Stands(); });
    if (aim.Over == Aim::Spread::Random && !standing.empty()) standing = {_state.Dice.OneOf(standing)};
    for (Fighter* target : standing) {
      AddOnce(_struck, target);
      if (Strike(*target, effect.Value)) AddOnce(hit, target);
    }
  }
  return hit;
}

bool Cast::Strike(Fighter& target, int power) {
  const Blow blow = RollBlow(_user, target, power, _state.Dice);
  int damage = PassBarrier(target, blow.Damage);
  // A target that may not fall loses at most Hp - 1: 80 damage at 50 HP takes 49, while the text
  // below still shows 80.
  _user.DamageDealt += target.LoseHp(CanFell(target) ? damage : std::min(damage, target.Hp - 1));
  if (!blow.IsMiss) target.End(StatusKind::Sleep);
  std::vector<Text> texts{{TextKind::Damage, std::to_string(damage)}};
  if (blow.IsCritical) texts.push_back({TextKind::Critical, _catalogue.Text("battle.critical")});
  if (blow.IsMiss) texts.push_back({TextKind::Miss, _catalogue.Text("battle.miss")});
  if (blow.IsSmash) texts.push_back({TextKind::Smash, _catalogue.Text("battle.smash")});
  Write(target, texts);
  return !blow.IsMiss;
}

// Nobody falls as a wave or a turn begins.
bool Cast::CanFell(const Fighter& target) const {
  return (IsCommand() || _skill->Row->Trigger == SkillTrigger::Counter) && !(target.IsAlly && _plan.AlliesEndure);
}

void Cast::Affect(Fighter& target, const SkillEffect& effect) {
  // Revive and Status come before the check on standing, since both can concern the fallen and
  // test for that themselves.
  if (effect.Kind == SkillEffectKind::Revive) return Revive(target, effect.Value);
  if (effect.Kind == SkillEffectKind::Status) return GiveStatus(target, effect);
  if (!target.Stands()) return;
  if (effect.Kind == SkillEffectKind::Heal) Heal(target, effect.Value);
  if (effect.Kind == SkillEffectKind::Cleanse) Cleanse(target);
  if (effect.Kind == SkillEffectKind::Gauge) {
    target.Gauge += effect.Value * Fighter::GaugePoint;
    Write(target, {{TextKind::Buff, _catalogue.Text("battle.gauge")}});
  }
}

void Cast::Heal(Fighter& target, int percent) {
  if (target.Hp == target.Mhp && !IsCommand()) return;
  // The text shows the whole amount: 100 at 950 of 1000 HP reads +100 though 50 is gained.
  int amount = target.PercentOfHp(percent);
  target.Hp = std::min(target.Hp + amount, target.Mhp);
  Write(target, {{TextKind::CureHp, "+" + std::to_string(amount)}});
}

void Cast::Revive(Fighter& target, int percent) {
  if (target.Stands()) return;
  if (target.Has(StatusKind::AntiRevive)) {
    return Write(target, {{TextKind::CannotRebirth, _catalogue.Get<StatusRow>(StatusKind::AntiRevive).Name}});
  }
  target.Hp = std::min(target.PercentOfHp(percent), target.Mhp);
  Write(target, {{TextKind::CureHp, "+" + std::to_string(target.Hp)}});
}

void Cast::Cleanse(Fighter& target) {
  auto isBad = [&](const BorneStatus& status) { return _catalogue.Get<StatusRow>(status.Kind).IsBad(); };
  if (std::erase_if(target.Statuses, isBad) > 0) Write(target, {{TextKind::Buff, _catalogue.Text("battle.cleansed")}});
}

void Cast::GiveStatus(Fighter& target, const SkillEffect& effect) {
  const StatusRow& row = _catalogue.Get<StatusRow>(effect.Status);
  if (!target.Stands() && !Fighter::OutlastsFalling(row.Id)) return;
  if (target.IsBoss && row.SkipChance > 0) return;
  // Only bad statuses are rolled for. 50 + 20 Acc - 100 Res gives -30, which is raised to 10.
  if (row.IsBad() && !_state.Dice.Chance(std::max(effect.Value + _user.Acc - target.Res, LeastStatusChance))) return;
  // The old one goes first, so a new status of the same kind restarts its turns and shield instead
  // of adding to them.
  target.End(row.Id);
  // IsFresh spares a status given to the acting fighter the countdown of that same turn in
  // EndTurn. Wave beginnings are left out because no EndTurn closes them.
  target.Statuses.push_back(
      {.Kind = row.Id,
       .Turns = row.Turns,
       .GiverId = _user.Id,
       .Shield = row.Id == StatusKind::Barrier ? target.PercentOfHp(BarrierShare) : 0,
       .IsFresh = target.Id == _state.ActorId && _skill->Row->Trigger != SkillTrigger::WaveBegin});
  Write(target, {{row.IsBad() ? TextKind::Debuff : TextKind::Buff, row.Name}});
}

void Cast::WorkStatuses() {
  for (StatusKind kind : {StatusKind::Burn, StatusKind::Poison}) {
    const BorneStatus* status = _user.Find(kind);
    if (!status || _user.Hp == 1) continue;
    // Leaves at least 1 HP: a share of 60 at 40 HP takes 39, and Poison after that Burn is passed
    // over. The loss counts for the giver of the status.
    int lost = _user.LoseHp(std::min(_user.PercentOfHp(_user.IsBoss ? BossSlipShare : SlipShare), _user.Hp - 1));
    _state.Get(status->GiverId).DamageDealt += lost;
    Write(_user, {{TextKind::HpReduce, std::to_string(lost)}});
  }
  if (_user.Has(StatusKind::AutoCure)) Heal(_user, AutoCureShare);
}

void Cast::ShowHindrance(const StatusRow& status) { Write(_user, {{TextKind::Debuff, status.Name}}); }

void Cast::Write(const Fighter& target, const std::vector<Text>& texts) {
  // The client shows a passive's name for every text that names it, and a counter's by itself.
  SkillTrigger trigger = _skill ? _skill->Row->Trigger : SkillTrigger::Command;
  // Only the first text of the Cast announces the passive. A command names its skill on each text;
  // counters, falls and statuses leave the id at 0.
  bool announces = _writtenIds.empty() && (trigger == SkillTrigger::WaveBegin || trigger == SkillTrigger::TurnBegin);
  if (std::exchange(_beginsGroup, false)) _log.EffectLogGroups.emplace_back();
  BattleEffectLogResponse& effect = _log.EffectLogGroups.back().Edit().EffectLogs.emplace_back().Edit();
  for (const Text& text : texts) {
    bool namesSkill = IsCommand() || std::exchange(announces, false);
    effect.Texts.emplace_back().Edit() = {text.Kind, namesSkill ? _log.SkillId : 0, _user.Id, text.Words};
  }
  effect.TargetUnit = target.Describe();
  _writtenIds.push_back(target.Id);
}

Rec<BattleSkillLogResponse> Cast::Log() const {
  return _writtenIds.empty() ? Rec<BattleSkillLogResponse>() : Rec<BattleSkillLogResponse>::New(_log);
}

}  // namespace server
