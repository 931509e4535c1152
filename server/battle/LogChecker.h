/*
 * Replays the log of one battle from the answers alone and throws as soon as one contradicts the
 * rest. The constructor takes the opening data; then each answer has to be passed in the order
 * received, to Executed, Resumed or Retried. These feed ReadRun, which goes turn by turn through
 * ReadTurn, ReadStep and ReadEffect. The effects update the HP in _hp, and each turn's units are
 * then compared with it. What is to be legal or expected next is worked out from _hp and the last
 * turn, so checks on a choice have to run before its turn is read.
 */
#pragma once
#include <algorithm>
#include <map>
#include <set>
#include <stdexcept>
#include <string>
#include <vector>

#include "game/net/records/Battle.h"
#include "server/core/fwd.h"

namespace server {

// For tests: holds the answers of one battle against the grammar of README.md. It knows only what a client knows and
// shares no code with the rules. Throws std::runtime_error with what is broken.
class LogChecker {
public:
  // `seen` collects each shape of turn, kind of target, text and status that comes up.
  LogChecker(const BattleGetBattleDataResponse& data, std::set<std::string>& seen) : _data(data), _seen(seen) {
    // The masters come first, since sides and skills are looked up in them by everything below.
    // Next come the starting HP, and only then the turns that change them.
    ReadMasters();
    // at(0) throws on an empty log, so the lines below can rely on a first turn.
    TakeUnits(data.Units, data.BattleLog.at(0));
    Demand(IsHead(data.BattleLog.front()), "the opening begins with a head");
    ReadRun(data.BattleLog, 0, data.BattleStateKind, data.Result);
  }

  BattleStateKind State() const { return _state; }
  const BattleTurnLogResponse& LastTurn() const { return *_last; }

  // Resuming repeats the pending turn without its steps, or shows a lost battle as a skipped turn.
  // It only compares and leaves the replayed state alone, so the next choice is checked against
  // the same turn as before.
  void Resumed(const BattleGetBattleDataResponse& data) {
    Demand(data.BattleLog.size() == 1 && data.BattleStateKind == _state, "a resumed battle is one turn");
    const Turn& turn = data.BattleLog.front();
    bool isLost = _state == BattleStateKind::Lose;
    _seen.insert(isLost ? "shape L" : "shape P resumed");
    Demand(turn->TurnStepLogs.empty() && turn->IsSkipTurn == isLost, "it has no steps, and is skipped when lost");
    // Counts, actor and HP have to be those from before the interruption: a resumed battle neither
    // advances nor heals.
    Demand(Counts(*turn) == Counts(*_last) && turn->CurrentActionUnitId == _last->CurrentActionUnitId,
           "it has the last turn's counts");
    Demand(Health(turn->Units) == _hp && Health(data.Units) == _hp, "it has the last turn's units");
    Demand(!isLost || data.Result.Has(), "a loss carries a result");
  }

  // The first turn of the answer is the pending one carried out. It keeps that turn's actor and
  // number, so it is compared with _last, and this has to happen before ReadTurn replaces _last.
  void Executed(const BattleExecuteSkillRequest& choice, const BattleExecuteSkillResponse& answer) {
    const Turn& turn = answer.BattleLog.at(0);
    _seen.insert("shape C");
    Demand(turn->CurrentActionUnitId == _last->CurrentActionUnitId && !turn->IsSkipTurn, "the pending actor acts");
    Demand(turn->SumTurnCount == _last->SumTurnCount, "the chosen turn is the pending one");
    const BattleSkillLogResponse* command = CommandOf(turn);
    Demand(command != nullptr, "the chosen turn has a command");
    // Compares skill ids only, so it also covers a choice left to the server, where the request
    // names no skill. Choices still describes the moment before the cast here.
    Demand(std::ranges::count(Choices(true), command->SkillId, &BattleExecuteSkillRequest::SkillId) > 0,
           "only what could be chosen is cast");
    Demand(choice.SkillId == 0 || command->SkillId == choice.SkillId, "the chosen skill is cast");
    // The first effect of the command shows whom it was aimed at; further effects may reach
    // others.
    int firstTarget = command->EffectLogGroups.at(0)->EffectLogs.at(0)->TargetUnit->Id;
    Demand(choice.TargetUnitId == 0 || firstTarget == choice.TargetUnitId, "the chosen target is reached");
    // These are the kinds of steps still open to the turn after its pending part, which had 14, 1
    // and 15. ReadUnchosen allows both lists in a row.
    ReadTurn(turn, {3, 4, 7, 8});
    // Turn 0 has just been read, so the run goes on from turn 1.
    ReadRun(answer.BattleLog, 1, answer.BattleStateKind, answer.Result);
  }

  void Retried(const QuestBattleRetryResponse& answer) {
    _seen.insert("retry");
    Demand(!answer.BattleLog.empty() && answer.Units.size() == _hp.size(), "a retry has a log and the wave's units");
    for (const Unit& unit : answer.Units) {
      // A fallen or wounded ally is back at full HP, while a rival worn down to 30 still has 30.
      Demand(unit->CurrentHp == (IsAlly(unit->Id) ? unit->Mhp : _hp.at(unit->Id)), "the allies alone are restored");
    }
    // This is a change of HP that no effect log explains, so it is taken over directly instead of
    // being replayed.
    _hp = Health(answer.Units);
    // What the lost turn foretold no longer holds; 0 lets anyone act next.
    _nextActorId = 0;
    ReadRun(answer.BattleLog, 0, answer.BattleStateKind, answer.Result);
  }

  // Of each skill of the pending actor with each unit or none: those that the client would send, or all others.
  std::vector<BattleExecuteSkillRequest> Choices(bool areLegal) const {
    // Splits the same set of pairs in two: with true it returns those that may be sent, with false
    // all the others, including skills on cooldown, passive skills and wrong targets. It depends
    // on _last and _hp, so it describes the pending turn only after that has been read.
    std::vector<BattleExecuteSkillRequest> choices;
    const BattleUnitResponse& actor = UnitOf(_last, _last->CurrentActionUnitId);
    for (auto& state : actor.SkillStates) {
      const BattleSkillMasterResponse& skill = *_skills.at(state->Id);
      // Silence bars only skills that have a cooldown; one without can still be cast.
      bool isSealed = skill.MaxRecastTurn > 0 && Bears(actor, BattleLogStatusEffectKind::Silence);
      bool canCast = skill.SkillKind == SkillKind::Command && state->CurrentRecastTurn == 0 && !isSealed;
      const TargetRule& rule = TargetRules().at(skill.TargetSelect);
      // Without a target a skill is legal only if it does not aim at a single unit. One that does,
      // even at its user, has to name the unit.
      if ((canCast && !rule.IsSingle) == areLegal) choices.push_back({skill.Id, 0});
      for (auto [id, hp] : _hp) {
        // For revive_1 this admits only units of the actor's side with 0 HP, for damage_1 only
        // standing units of the other side.
        bool isLegal = canCast && rule.IsSingle && IsOfSide(rule, actor.Id, id) && (hp > 0 ? rule.Living : rule.Dead);
        if (isLegal == areLegal) choices.push_back({skill.Id, id});
      }
    }
    return choices;
  }

  enum class Side { Other, Own, Self };
  struct TargetRule {
    Side At;
    bool IsSingle, Living = true, Dead = false;
  };
  static const std::map<std::string, TargetRule>& TargetRules() {
    using enum Side;
    // The values are side, single target, may be living, may be fallen. What is left out means
    // living only.
    static const std::map<std::string, TargetRule> rules{
        {"damage_1", {Other, true}},       {"damage_random", {Other, false}},
        {"damage_all", {Other, false}},    {"debuff_1", {Other, true}},
        {"debuff_random", {Other, false}}, {"debuff_all", {Other, false}},
        {"buff_1", {Own, true}},           {"buff_random", {Own, false}},
        {"buff_all", {Own, false}},        {"revive_1", {Own, true, false, true}},
        {"buff_myself", {Self, true}},     {"buff_1_dead", {Own, true, true, true}}};
    return rules;
  }

private:
  using Turn = Rec<BattleTurnLogResponse>;
  using Unit = Rec<BattleUnitResponse>;
  using TextKind = BattleEffectLogTextKind;

  static void Demand(bool holds, const char* rule) {
    if (!holds) throw std::runtime_error(std::string("broken: ") + rule);
  }
  static bool IsHead(const Turn& turn) { return !turn->TurnStepLogs.empty() && turn->TurnStepLogs[0]->StepKind == 11; }
  static std::vector<int> Counts(const BattleTurnLogResponse& turn) {
    return {turn.CurrentWaveNumber, turn.CurrentTurnCountInWave, turn.SumTurnCount, turn.LeftTurnCount,
            turn.TotalDamage};
  }
  // The map is sorted by id, so two lists of units compare equal whatever order they were sent in.
  static std::map<int, int> Health(const std::vector<Unit>& units) {
    std::map<int, int> hp;
    for (const Unit& unit : units) hp[unit->Id] = unit->CurrentHp;
    return hp;
  }
  static bool Bears(const BattleUnitResponse& unit, BattleLogStatusEffectKind kind) {
    for (auto& status : unit.StatusEffects) {
      if (status->LogStatusEffectKind == kind) return true;
    }
    return false;
  }
  static const BattleUnitResponse& UnitOf(const Turn& turn, int id) {
    for (const Unit& unit : turn->Units) {
      if (unit->Id == id) return *unit;
    }
    throw std::runtime_error("broken: the actor is among the units");
  }
  // Null if no step is of kind 4. The result points into the turn and must not outlive it.
  static const BattleSkillLogResponse* CommandOf(const Turn& turn) {
    for (auto& step : turn->TurnStepLogs) {
      if (step->StepKind == 4) return &*step->SkillLogs.at(0);
    }
    return nullptr;
  }
  bool IsAlly(int id) const { return _units.at(id)->IsAlly; }
  bool IsOfSide(const TargetRule& rule, int userId, int id) const {
    // Compares two yes-or-no answers: for Own the units must be on the same side, for Other they
    // must not be. A rival's "own" side is therefore that of the rivals.
    return rule.At == Side::Self ? id == userId : (IsAlly(id) == IsAlly(userId)) == (rule.At == Side::Own);
  }
  bool SideStands(bool isAlly) const {
    return std::ranges::any_of(_hp, [&](auto& unit) { return IsAlly(unit.first) == isAlly && unit.second > 0; });
  }

  void ReadMasters() {
    // Skills are entered before the units, whose lists are checked against them.
    for (auto& skill : _data.SkillMaster) Demand(_skills.emplace(skill->Id, &*skill).second, "skill ids are unique");
    for (auto& unit : _data.UnitMaster) {
      Demand(_units.emplace(unit->Id, &*unit).second, "unit ids are unique");
      for (auto& skill : unit->Skills) Demand(_skills.contains(skill->Id), "each skill has a master");
    }
    int number = 0;
    // Numbers have to run 1, 2, 3 without gaps, so afterwards `number` is also how many waves
    // there are.
    for (auto& wave : _data.StageMaster->WaveMasters) Demand(wave->Number == ++number, "waves are in order");
    Demand(number == _data.StageMaster->MaxWaveCount, "each wave has a master");
    QuestKind kind = _data.StageMaster->QuestBattleStageMaster->QuestKind;
    bool isRaid = kind == QuestKind::SoloRaid || kind == QuestKind::TeamRaid;
    Demand(number == 1 || !(isRaid || (kind == QuestKind::BoxGacha && _data.StageMaster->IsBossBattle)),
           "raids and box bosses have one wave");
  }

  void TakeUnits(const std::vector<Unit>& units, const Turn& first) {
    _hp = Health(units);
    // Only the ids are compared. HP may differ already, because the first turn shows its units
    // after the opening effects, while these are from before them.
    Demand(std::ranges::equal(_hp, Health(first->Units), [](auto& a, auto& b) { return a.first == b.first; }),
           "the units are those of the first turn");
    for (const Unit& unit : units) {
      Demand(unit->SkillStates.size() == _units.at(unit->Id)->Skills.size(), "a unit lists all its skills");
    }
  }

  // Reads the turns from `first` on and tells them apart by their place: heads, turns that needed
  // no choice and, at the end of a running battle, the pending one. `first` is 1 if the caller has
  // already read the chosen turn.
  void ReadRun(const std::vector<Turn>& log, size_t first, BattleStateKind state,
               const Rec<BattleResultResponse>& result) {
    for (size_t i = first; i < log.size(); i++) {
      const Turn& turn = log[i];
      bool isLast = i + 1 == log.size();
      // Heads count here too, so the sum grows by one for each entry of the log.
      Demand(turn->SumTurnCount == _last->SumTurnCount + 1, "turns are counted");
      if (IsHead(turn)) {
        // Testing for the last entry first keeps the look at the following one inside the log.
        Demand(!isLast && !IsHead(log[i + 1]), "a turn follows a head");
        ReadHead(turn);
        continue;
      }
      // Once a side has fallen, the next entry must be a head or there must be none.
      Demand(turn->CurrentWaveNumber == _last->CurrentWaveNumber && SideStands(true) && SideStands(false),
             "a turn goes on with an undecided wave");
      // A head has the number 1 in its wave, so the first turn after it has 2.
      Demand(turn->CurrentTurnCountInWave == _last->CurrentTurnCountInWave + 1, "turns are counted in their wave");
      Demand(_nextActorId == 0 || turn->CurrentActionUnitId == _nextActorId, "the next actor was foretold");
      Demand(_hp.at(turn->CurrentActionUnitId) > 0, "who acts stands");
      // Only a battle still running ends in a pending turn. In a decided one the last turn is
      // complete like those before it.
      if (isLast && state == BattleStateKind::InBattle) {
        ReadPending(turn);
      } else {
        ReadUnchosen(turn);
      }
    }
    // After a choice, the log must go beyond the chosen turn as long as the battle runs.
    Demand(state != BattleStateKind::InBattle || log.size() > first, "a running battle ends in a pending choice");
    ReadEnd(state, result);
  }

  void ReadHead(const Turn& turn) {
    _seen.insert(turn->TurnStepLogs[0]->SkillLogs.empty() ? "shape H empty" : "shape H");
    Demand(turn->CurrentTurnCountInWave == 1 && turn->CurrentWaveNumber == _last->CurrentWaveNumber + 1,
           "a head begins the next wave");
    // At the opening the units are known already. Later heads drop the fallen rivals and add the
    // new ones; emplace leaves the allies' HP as replayed, so a silent healing between waves would
    // be noticed.
    if (_last.Has()) {
      Demand(!SideStands(false), "a wave ends with its last rival");
      std::erase_if(_hp, [&](auto& unit) { return !IsAlly(unit.first); });
      for (const Unit& unit : turn->Units) _hp.emplace(unit->Id, unit->CurrentHp);
    }
    // ReadTurn is about to change _hp, and the check that nobody falls needs the HP from before.
    const std::map<int, int> before = _hp;
    // Cleared just before the head's effects are read, so that afterwards it names exactly the
    // units they have touched.
    _reached.clear();
    ReadTurn(turn, {11});
    std::set<std::pair<bool, int>> places;
    for (const Unit& unit : turn->Units) {
      int position = _units.at(unit->Id)->PositionNumber;
      // Places are distinct within each side, so an ally and a rival may both stand at 1.
      Demand(position >= 1 && position <= 4 && places.emplace(IsAlly(unit->Id), position).second,
             "places are distinct");
      // This holds both ways: a head neither fells the standing nor raises the fallen.
      Demand((before.at(unit->Id) > 0) == (unit->CurrentHp > 0), "a head fells nobody");
      // A unit that no effect of the head has reached must start clean; statuses or gauge on it
      // would be left over from the wave before.
      Demand(_reached.contains(unit->Id) || (unit->StatusEffects.empty() && unit->CurrentActionGauge == 0),
             "statuses and gauges end with their wave");
    }
  }

  void ReadPending(const Turn& turn) {
    _seen.insert(turn->TurnStepLogs.empty() ? "shape P empty" : "shape P");
    ReadTurn(turn, {14, 1, 15});
    int actorId = turn->CurrentActionUnitId;
    Demand(IsAlly(actorId) && _hp.at(actorId) > 0 && !turn->IsSkipTurn, "a standing ally is to choose");
    // Has to follow ReadTurn, as Choices looks at _last, which is this turn only from then on.
    Demand(!Choices(true).empty(), "she has something to choose");
  }

  // A turn on which nobody was asked is logged whole, with its pending and its executed steps
  // together. Allies appear here only when skipped, since otherwise they would have had a choice.
  void ReadUnchosen(const Turn& turn) {
    bool isAlly = IsAlly(turn->CurrentActionUnitId);
    _seen.insert(isAlly ? "shape R ally" : turn->IsSkipTurn ? "shape R skipped" : "shape R");
    Demand(!isAlly || turn->IsSkipTurn, "an ally's turn without a choice is skipped");
    Demand(turn->IsSkipTurn || CommandOf(turn), "who is not skipped acts");
    ReadTurn(turn, {14, 1, 15, 3, 4, 7, 8});
  }

  void ReadEnd(BattleStateKind state, const Rec<BattleResultResponse>& result) {
    _state = state;
    _seen.insert("state " + engine::NameOf(state));
    const BattleStageMasterResponse& stage = *_data.StageMaster;
    // A win goes before a loss: if the last rival falls on the last turn allowed, the battle is
    // won although no turns are left.
    bool isWon = !SideStands(false) && _last->CurrentWaveNumber == stage.MaxWaveCount;
    // A limit of 0 means none, so the turns left count only when there is one.
    bool isLost = !SideStands(true) || (stage.LimitTurn > 0 && _last->LeftTurnCount == 0);
    Demand(state == (isWon    ? BattleStateKind::Victory
                     : isLost ? BattleStateKind::Lose
                              : BattleStateKind::InBattle),
           "the state follows from the units and the limit");
    Demand(result.Has() == (state != BattleStateKind::InBattle), "an end, and nothing else, carries a result");
  }

  // The kinds of steps that it may have, in their order.
  void ReadTurn(const Turn& turn, std::initializer_list<int> kinds) {
    // The search goes on behind the last match, which checks order and uniqueness at once. With
    // 14, 1, 15 allowed, the steps 1, 15 pass, but after 15 a step 1 is no longer found.
    const int* kind = kinds.begin();
    for (auto& step : turn->TurnStepLogs) {
      kind = std::find(kind, kinds.end(), step->StepKind);
      Demand(kind++ != kinds.end(), "steps are of the turn's shape, in order and each once");
      ReadStep(*step, turn->CurrentActionUnitId);
    }
    // Called for its exception alone: it throws if the actor is not among the units.
    UnitOf(turn, turn->CurrentActionUnitId);
    Demand(turn->Units.size() == _hp.size(), "a turn lists the units of its wave");
    for (const Unit& unit : turn->Units) {
      // ReadStep has applied the effects to _hp by now, so any difference is a change that the log
      // did not show.
      Demand(unit->CurrentHp == _hp.at(unit->Id), "HP changes only by effect logs");
      Demand(unit->CurrentHp > 0 || !Bears(*unit, BattleLogStatusEffectKind::Barrier), "the fallen have no barrier");
    }
    Demand(turn->TotalDamage == _totalDamage, "the total damage is what the rivals have lost");
    // Replaced only at the end, because the checks before it compare with the previous turn.
    _last = turn;
    _nextActorId = turn->NextActionUnitId;
  }

  void ReadStep(const BattleTurnStepLogResponse& step, int actorId) {
    std::set<int> countering;
    for (auto& log : step.SkillLogs) {
      if (log->IsCounter) {
        // insert fails for a unit that is in the set already. As a turn has one step of kind 7 at
        // most, this means one counter per unit and turn.
        Demand(step.StepKind == 7 && countering.insert(log->UnitId).second, "a unit counters once, after the command");
        // Comes before the effects of the log are applied, since it has to know whether the
        // countering unit was down at that moment.
        ReadCounter(*log);
      } else {
        // Counters are dealt with above, and the skills of a head may belong to any unit.
        Demand(step.StepKind == 11 || log->UnitId == actorId, "a turn's skills are its actor's");
      }
      if (step.StepKind == 4) ReadCommand(*log);
      if (step.StepKind == 11) {
        _seen.insert(_skills.at(log->SkillId)->SkillDirectionId.empty() ? "passive plain" : "passive directed");
      }
      for (auto& group : log->EffectLogGroups) {
        for (auto& effect : group->EffectLogs) ReadEffect(*effect);
      }
    }
  }

  void ReadCommand(const BattleSkillLogResponse& log) {
    auto& own = _units.at(log.UnitId)->Skills;
    Demand(std::ranges::any_of(own, [&](auto& skill) { return skill->Id == log.SkillId; }), "a command is its user's");
    const BattleSkillMasterResponse& skill = *_skills.at(log.SkillId);
    Demand(skill.SkillKind == SkillKind::Command && !skill.SkillDirectionId.empty(), "a command can be staged");
    // Keeps the first group and its first effect present, which Executed reads to find the target.
    Demand(!log.EffectLogGroups.empty() && !log.EffectLogGroups[0]->EffectLogs.empty(), "a command has an effect log");
    _seen.insert("target " + skill.TargetSelect);
    const TargetRule& rule = TargetRules().at(skill.TargetSelect);
    for (auto& group : log.EffectLogGroups) {
      for (auto& effect : group->EffectLogs) {
        // Each effect is checked, not just the first: a skill of kind buff_myself may touch nobody
        // but its user.
        Demand(IsOfSide(rule, log.UnitId, effect->TargetUnit->Id), "a command stays on the side of its target kind");
      }
    }
  }

  void ReadCounter(const BattleSkillLogResponse& log) {
    const BattleUnitResponse& first = *log.EffectLogGroups.at(0)->EffectLogs.at(0)->TargetUnit;
    bool hasFallen = _hp.at(log.UnitId) == 0;
    // The command may have felled the unit. Then the first effect of its counter must be its own
    // return to more than 0 HP.
    Demand(!hasFallen || (first.Id == log.UnitId && first.CurrentHp > 0), "who counters stands, or gets up first");
    Demand(_skills.contains(log.SkillId) && _skills.contains(log.CounterSkillId), "a counter has a master");
    _seen.insert(hasFallen ? "counter getting up" : log.IsBuffCounter ? "counter by buff" : "counter by passive");
  }

  // Works out the HP from the numbers shown and compares them with what the unit is said to have.
  // From 100, Damage 30 and CureHp 10 must lead to 80. Then the result is taken over for the next
  // effect.
  void ReadEffect(const BattleEffectLogResponse& effect) {
    const BattleUnitResponse& target = *effect.TargetUnit;
    // A reference into the map: it still holds the old HP throughout the checks, until the
    // assignment at the end.
    int& hp = _hp.at(target.Id);
    int expected = hp, strikes = 0;
    bool qualifiesStrike = false;
    Demand(!effect.Texts.empty(), "an effect shows something");
    for (auto& text : effect.Texts) {
      TextKind kind = text->EffectLogTextKind;
      _seen.insert("text " + engine::NameOf(kind));
      Demand(!text->Text.empty() && (text->SkillId == 0 || _skills.contains(text->SkillId)), "a text can be shown");
      strikes += kind == TextKind::Damage;
      qualifiesStrike |= kind == TextKind::Critical || kind == TextKind::Miss || kind == TextKind::Smash;
      if (kind == TextKind::Damage || kind == TextKind::HpReduce) expected -= std::stoi(text->Text);
      if (kind == TextKind::CureHp) expected += std::stoi(text->Text);
    }
    // Critical, Miss and Smash only qualify a strike, so they need a Damage text in the same log,
    // and two strikes need two logs.
    Demand(strikes <= 1 && (strikes == 1 || !qualifiesStrike), "one strike is one log with one Damage text");
    Demand(strikes == 0 || hp > 0, "the fallen are not struck");
    // An ally may be left with 1 HP by a blow that should fell her: with 20 HP and Damage 50 both
    // 0 and 1 are accepted. A rival must be at 0.
    bool endures = expected < 1 && target.CurrentHp == 1 && IsAlly(target.Id);
    // Excess is cut off at both ends, so healing stops at Mhp and damage at 0.
    Demand(target.CurrentHp == std::clamp(expected, 0, target.Mhp) || endures, "HP changes by the number shown");
    Demand(target.CurrentHp > 0 || !Bears(target, BattleLogStatusEffectKind::Barrier), "the fallen have no barrier");
    for (auto& status : target.StatusEffects) _seen.insert("status " + engine::NameOf(status->LogStatusEffectKind));
    // Has to look at `hp` before it is overwritten, as a revival is the step from 0 to more.
    if (hp == 0 && target.CurrentHp > 0 && IsAlly(target.Id)) _seen.insert("revival");
    // Counts the HP really lost, not the number shown: Damage 50 on a rival with 20 HP adds 20.
    // Healing a rival takes nothing away again.
    if (!IsAlly(target.Id)) _totalDamage += std::max(hp - target.CurrentHp, 0);
    hp = target.CurrentHp;
    _reached.insert(target.Id);
  }

  // A const copy, because _units and _skills hold pointers into it for as long as the checker
  // lives.
  const BattleGetBattleDataResponse _data;
  // Belongs to the caller, who has to keep it alive; several checkers can add to one set.
  std::set<std::string>& _seen;
  std::map<int, const BattleUnitMasterResponse*> _units;
  std::map<int, const BattleSkillMasterResponse*> _skills;
  std::map<int, int> _hp;  // of the wave's units
  std::set<int> _reached;  // by an effect since the last head began
  Turn _last;
  // A _nextActorId of 0 means that nobody was foretold, and then any standing unit may act.
  int _nextActorId = 0, _totalDamage = 0;
  BattleStateKind _state{};
};

}  // namespace server
