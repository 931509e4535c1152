#pragma once
#include <string>
#include <vector>

#include "engine/reflect/Fields.h"
#include "game/net/records/StatusEffects.h"
#include "server/core/fwd.h"

namespace server {

struct StatusRow {
  BattleLogStatusEffectKind Id{};
  std::string Name;
  int Turns = 3;
  int SkipChance = 0;       // percent of its bearer's turns that are lost
  ElementKind OfElement{};  // enemies of this element give it

  bool IsBad() const { return !IsGood(Id).value_or(false); }
  FIELDS(Id, Name, Turns, SkipChance, OfElement)
};

enum class SkillEffectKind {
  Damage,   // Value is the power of each hit
  Heal,     // percent of the target's HP
  Status,   // the chance
  Cleanse,  // ends the bad statuses
  Revive,   // percent of HP
  Gauge,    // points as they are shown, of 100
  Boost,    // percent more HP and Atk for the whole battle
};
ENUM_NAMES(SkillEffectKind, Damage, Heal, Status, Cleanse, Revive, Gauge, Boost)

// In tables "Damage:220", "Damage:70x3", "Cleanse", and a status by its name: "AtkUp", "Poison:50". "Status:60" is the
// status of the user's element.
struct SkillEffect {
  SkillEffectKind Kind{};
  int Value = 100;
  int Hits = 1;
  BattleLogStatusEffectKind Status{};

  bool FromText(std::string_view text);
  FIELDS(Kind, Value, Hits, Status)
};

enum class SkillTrigger {
  Command,
  WaveBegin,
  TurnBegin,  // of its owner
  Counter,    // after its owner was hit
  Fall,       // of its owner, once
  Lead,       // while its card is the main card of unit 1
};
ENUM_NAMES(SkillTrigger, Command, WaveBegin, TurnBegin, Counter, Fall, Lead)

// Any feature's skills.csv.
struct SkillRow {
  std::string Id, Name;
  SkillTrigger Trigger{};
  int Chance = 100;    // that the trigger fires
  std::string Target;  // as the client knows it: "damage_1", "buff_all" …
  int Recast = 0;
  std::vector<SkillEffect> Effects;
  std::string Direction;  // "comet", "breath" …; empty: the usual one for its target

  SkillKind Kind() const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Name, Trigger, Chance, Target, Recast, Effects, Direction)
};

// A skill as one card or enemy has it.
struct Skill {
  static constexpr int PassiveSlot = 4, LimitBreakSlot = 5;  // commands have 1 to 3
  static constexpr int TopCommandLevel = 5;

  const SkillRow* Row;
  int Slot;
  ElementKind Element;
  int Level = 1, TopLevel = 1;

  // Those of the row at this level, each status named.
  std::vector<SkillEffect> Effects(const Catalogue& catalogue) const;
  std::string Description(const Catalogue& catalogue) const;
  std::string IconAssetName() const;
  // Its rows in the client's tables of directions: "arts_fire", "heal_water" …
  std::string DirectionId() const;
};

// The rows that a card or enemy names; the last two may be empty.
struct SkillSet {
  const std::vector<std::string>& Commands;
  std::string Passive, LimitBreakSkill;
};
void CheckSkills(const Catalogue& catalogue, const SkillSet& set);
// In the order of the slots, at level 1 of 1.
std::vector<Skill> SkillsOf(const Catalogue& catalogue, const SkillSet& set, ElementKind element);

// Their ids are 10 × ownerId + slot.
std::vector<Rec<SkillResponse>> DescribeSkills(const Catalogue& catalogue, const std::vector<Skill>& skills,
                                               int ownerId);

}  // namespace server
