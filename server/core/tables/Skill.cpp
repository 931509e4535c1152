/*
 * Turns rows of skills into what a card or enemy can do, and into the words and asset names that
 * show it. SkillsOf binds each row to a slot and an element, Effects works out the values at the
 * skill's level, and Description makes its sentences from those same values. The checks run
 * through the same functions, so a row that lacks its words or its status is met there.
 */
#include "server/core/tables/Skill.h"

#include <algorithm>

#include "engine/math/Numbers.h"
#include "game/net/records/Cards.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"
#include "server/core/tables/CharacterRow.h"

namespace server {

namespace {

constexpr int PercentByLevel = 5;  // more damage and healing

const Table<StatusRow> statusTable("*/statuses");
const Table<SkillRow> skillTable("*/skills");

// Finds the status that belongs to an element, for effects that name none themselves.
BattleLogStatusEffectKind StatusOfElement(const Catalogue& catalogue, ElementKind element) {
  auto statuses = catalogue.All<StatusRow>();
  auto found = std::ranges::find(statuses, element, &StatusRow::OfElement);
  Require(found != statuses.end(), "an element has no status");
  return found->Id;
}

std::string EffectSentence(const Catalogue& catalogue, const SkillEffect& effect, const std::string& target) {
  std::string text = "skill." + engine::NameOf(effect.Kind);
  if (effect.Kind != SkillEffectKind::Status) {
    // Words for several hits have a text of their own, with the number of hits as the third
    // figure.
    return catalogue.Text(effect.Hits > 1 ? text + ".hits" : text, {target, effect.Value, effect.Hits});
  }
  const std::string& name = catalogue.Get<StatusRow>(effect.Status).Name;
  // The value of a status is its chance in percent; at 100 the sentence leaves the chance out.
  return catalogue.Text(effect.Value < 100 ? text + ".chance" : text, {target, effect.Value, name});
}

// Nobody chooses the target of a passive: a single ally is the weakest, a single rival the one who struck.
std::string TargetWords(const Catalogue& catalogue, const SkillRow& row) {
  bool isChosenByRule = row.Trigger != SkillTrigger::Command && row.Target.ends_with("_1");
  return catalogue.Text("target." + row.Target + (isChosenByRule ? ".passive" : ""));
}

std::string UsualDirection(const SkillRow& row) {
  if (row.Target.starts_with("debuff")) return "debuff";
  if (row.Target.starts_with("damage")) {
    return row.Target.ends_with("_all") ? "magic" : row.Target.ends_with("_random") ? "multi_arts" : "arts";
  }
  // Needs at least one effect, which SkillRow::Check demands.
  SkillEffectKind first = row.Effects.front().Kind;
  return first == SkillEffectKind::Heal || first == SkillEffectKind::Revive ? "heal" : "buff";
}

}  // namespace

// Reads a name, then if wanted a colon, a value and the number of hits: "Damage:120x2" is 120
// twice. False means that the text can't be read.
bool SkillEffect::FromText(std::string_view text) {
  // Without a colon the whole text is the name.
  size_t colon = std::min(text.find(':'), text.size());
  // Names of statuses are tried first; one that matches makes the effect a Status of that kind.
  auto status = engine::ParseEnum<BattleLogStatusEffectKind>(text.substr(0, colon));
  auto kind = status ? SkillEffectKind::Status : engine::ParseEnum<SkillEffectKind>(text.substr(0, colon));
  if (!kind) return false;
  *this = {.Kind = *kind, .Status = status.value_or(BattleLogStatusEffectKind{})};
  // A bare name is enough; value and hits keep their defaults.
  if (colon == text.size()) return true;
  std::string_view numbers = text.substr(colon + 1);
  size_t times = numbers.find('x');
  // A number that can't be read becomes 0, which the last line refuses.
  Value = engine::ParseInt(numbers.substr(0, times)).value_or(0);
  if (times != numbers.npos) Hits = engine::ParseInt(numbers.substr(times + 1)).value_or(0);
  return Value > 0 && Hits > 0;
}

SkillKind SkillRow::Kind() const {
  if (Trigger == SkillTrigger::Command) return SkillKind::Command;
  return Trigger == SkillTrigger::Lead ? SkillKind::Arousal : SkillKind::Passive;
}

void SkillRow::Check(const Catalogue& catalogue) const {
  Require(!Effects.empty(), "a skill has an effect");
  Skill{this, 1, ElementKind::Neutral}.Description(catalogue);  // has words for its target and statuses
}

std::vector<SkillEffect> Skill::Effects(const Catalogue& catalogue) const {
  using enum SkillEffectKind;
  // A copy, as the row is shared by skills of every level.
  std::vector<SkillEffect> effects = Row->Effects;
  for (SkillEffect& effect : effects) {
    // Grows from level 2 on: 120 at level 3 is 120 + 120 * 5 * 2 / 100 = 132.
    if (effect.Kind == Damage || effect.Kind == Heal) effect.Value += effect.Value * PercentByLevel * (Level - 1) / 100;
    // Grows by its full value with each level: 10 at level 3 is 30.
    if (effect.Kind == Boost) effect.Value *= Level;
    // A status left open in the row becomes the one of the skill's element, so one row serves all
    // elements.
    if (effect.Kind == Status && effect.Status == BattleLogStatusEffectKind{}) {
      effect.Status = StatusOfElement(catalogue, Element);
    }
  }
  return effects;
}

std::string Skill::Description(const Catalogue& catalogue) const {
  std::string text = catalogue.Text("trigger." + engine::NameOf(Row->Trigger), {Row->Chance});
  std::string target = TargetWords(catalogue, *Row);
  for (const SkillEffect& effect : Effects(catalogue)) {
    text += EffectSentence(catalogue, effect, target);
    // The target is named in the first sentence only; later ones refer back to it.
    target = catalogue.Text("target.same");
  }
  return text;
}

std::string Skill::IconAssetName() const {
  SkillKind kind = Row->Kind();
  // Commands take their picture from the target, the other two kinds have one picture each.
  std::string picture = kind == SkillKind::Command ? Row->Target : kind == SkillKind::Passive ? "passive" : "arousal";
  return "ui--skill--" + picture + "--" + ElementText(Element);
}

std::string Skill::DirectionId() const {
  // A direction given in the row goes before the usual one.
  return (Row->Direction.empty() ? UsualDirection(*Row) : Row->Direction) + "_" + ElementText(Element);
}

void CheckSkills(const Catalogue& catalogue, const SkillSet& set) {
  // Commands fill the slots from 1 up and must not reach the one of the passive.
  Require(!set.Commands.empty() && set.Commands.size() < Skill::PassiveSlot, "there are one to three commands");
  // Any element would do, since the checks look only at rows and slots.
  for (const Skill& skill : SkillsOf(catalogue, set, ElementKind::Neutral)) {
    SkillKind wanted = skill.Slot == Skill::PassiveSlot      ? SkillKind::Passive
                       : skill.Slot == Skill::LimitBreakSlot ? SkillKind::Arousal
                                                             : SkillKind::Command;
    Require(skill.Row->Kind() == wanted, skill.Row->Id + " is of another kind");
    // Concerns slot 1 alone; later slots may have to wait.
    Require(skill.Slot > 1 || skill.Row->Recast == 0, "the first command is always ready");
  }
}

// The skills point to rows of the catalogue, which has to outlive them. An empty id, as for a
// missing passive, adds no skill.
std::vector<Skill> SkillsOf(const Catalogue& catalogue, const SkillSet& set, ElementKind element) {
  std::vector<Skill> skills;
  auto add = [&](const std::string& id, int slot) {
    if (!id.empty()) skills.push_back({&catalogue.Get<SkillRow>(id), slot, element});
  };
  // The slot follows from the skills added so far: 1, 2, 3.
  for (const std::string& id : set.Commands) add(id, static_cast<int>(skills.size()) + 1);
  add(set.Passive, Skill::PassiveSlot);
  add(set.LimitBreakSkill, Skill::LimitBreakSlot);
  return skills;
}

std::vector<Rec<SkillResponse>> DescribeSkills(const Catalogue& catalogue, const std::vector<Skill>& skills,
                                               int ownerId) {
  std::vector<Rec<SkillResponse>> records;
  for (const Skill& skill : skills) {
    SkillResponse& record = records.emplace_back().Edit();
    record = {.SkillKind = skill.Row->Kind(),
              .SkillNo = skill.Slot,
              .SkillId = 10 * ownerId + skill.Slot,
              .Name = skill.Row->Name,
              .Element = skill.Element,
              .Lv = skill.Level,
              .MaxLv = skill.TopLevel,
              .RecastTurn = skill.Row->Recast,
              .IconAssetName = skill.IconAssetName()};
    // A copy whose level runs from 1 to the top, so the skill itself keeps its own.
    Skill step = skill;
    for (step.Level = 1; step.Level <= skill.TopLevel; step.Level++) {
      record.LvDescriptions.emplace_back().Edit() = {step.Level, step.Description(catalogue)};
    }
    // Level 3 stands at index 2. A level outside 1 to TopLevel makes at() throw.
    record.Description = record.LvDescriptions.at(skill.Level - 1)->Description;
  }
  return records;
}

}  // namespace server
