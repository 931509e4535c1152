/*
 * Runs a battle turn by turn and returns the logs gathered since the last call. Begin and Choose
 * both end in Run, which enters the next wave when the rivals are down and plays turns until the
 * battle is decided or an ally's turn waits for a choice. Such a turn is logged twice, up to the
 * wait by PlayTurn and with its command by Choose, and EndTurn runs only the second time. The
 * methods share _state, whose ActorId must name the acting fighter before PlayCommand or EndTurn
 * runs.
 */
#include "server/battle/combat/Combat.h"

#include "server/battle/combat/Aim.h"
#include "server/battle/combat/Cast.h"
#include "server/battle/combat/Tactics.h"
#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"

namespace server {

namespace {

constexpr int GaugeByTick = 200;  // and the agility
constexpr int BuffCounterPower = 60;
constexpr int TurnsBeforeDraw = 30;  // of the allies

// Foresee divides by this, so it must stay above 0.
int PaceOf(const Fighter& fighter) { return GaugeByTick + fighter.Agility(); }

Rec<BattleSkillLogResponse> AsCounter(Rec<BattleSkillLogResponse> log) {
  if (!log.Has()) return log;
  log.Edit().IsCounter = true;
  log.Edit().CounterSkillId = log->SkillId;
  return log;
}

}  // namespace

void Combat::Turn::Add(StepKind kind, Rec<BattleSkillLogResponse> log) {
  if (!log.Has()) return;
  int number = static_cast<int>(kind);
  // Logs of one kind in a row share a step: two counters and a rise make one AfterCommandSkill
  // step.
  if (Steps.empty() || Steps.back()->StepKind != number) Steps.emplace_back().Edit().StepKind = number;
  Steps.back().Edit().SkillLogs.push_back(std::move(log));
}

TurnLogs Combat::Begin() {
  PlayHead();
  return Run();
}

TurnLogs Combat::Choose(const BattleExecuteSkillRequest& choice) {
  Require(_state.Standing == BattleStateKind::InBattle, "no choice is pending");
  bool isLeftToServer = choice.SkillId == 0 && choice.TargetUnitId == 0;
  Turn turn;
  PlayCommand(isLeftToServer ? SensibleCommand(_catalogue, _state) : ChosenCommand(_catalogue, _state, choice), turn);
  EndTurn(std::move(turn));
  return Run();
}

TurnLogs Combat::Run() {
  while (!Decide()) {
    if (!_state.SideStands(false)) {
      _state.EnterNextWave(_plan);
      PlayHead();
    }
    if (!PlayTurn()) break;
  }
  return std::exchange(_log, {});
}

bool Combat::Decide() {
  // Victory is tested first, so felling the last wave on the last turn allowed still wins. A
  // TurnLimit of 0 means no limit; TurnsLeft is 0 then too, hence the separate test.
  if (!_state.SideStands(false) && _state.Wave == std::ssize(_plan.Waves)) {
    _state.Standing = BattleStateKind::Victory;
  } else if (!_state.SideStands(true) || (_plan.TurnLimit > 0 && TurnsLeft() == 0)) {
    _state.Standing = BattleStateKind::Lose;
  }
  return _state.Standing != BattleStateKind::InBattle;
}

// Puts the battle back in play: allies return at full HP and the turn limit starts over, while
// rivals keep the damage they took.
void Combat::RestoreAllies() {
  for (Fighter& fighter : _state.Fighters) {
    if (!fighter.IsAlly) continue;
    fighter.Hp = fighter.Mhp;
    fighter.Statuses.clear();
    std::ranges::fill(fighter.Recasts, 0);
  }
  _state.AllyTurns = 0;
  _state.Standing = BattleStateKind::InBattle;
}

void Combat::PlayHead() {
  _state.TurnInWave++;
  _state.Turns++;
  // Nobody acts in a head, but its log names an actor, so the first fighter standing is taken;
  // somebody must stand.
  _state.ActorId = std::ranges::find_if(_state.Fighters, &Fighter::Stands)->Id;
  _state.ActorGauge = 0;
  Turn head;
  // Added by hand so the step is there even when no passive fires.
  head.Steps.emplace_back().Edit().StepKind = static_cast<int>(StepKind::WaveBegin);
  for (Fighter& fighter : _state.Fighters) {
    for (size_t i = 0; fighter.EnemyType != 0 && i < fighter.Skills.size(); i++) {
      fighter.Recasts[i] = fighter.SkillOf(_catalogue, fighter.Skills[i]).Row->Recast;
    }
    if (fighter.Stands()) head.Add(StepKind::WaveBegin, FirePassive(fighter, SkillTrigger::WaveBegin));
  }
  _log.push_back(Describe(std::move(head)));
}

// False when the turn waits for a choice.
bool Combat::PlayTurn() {
  FillGauges();
  Fighter& actor = _state.Actor();
  for (int& recast : actor.Recasts) recast = std::max(recast - 1, 0);
  Turn turn;
  Cast statuses(_catalogue, _plan, _state, actor, nullptr);
  statuses.WorkStatuses();
  if (const StatusRow* hindrance = RollHindrance(actor)) {
    statuses.ShowHindrance(*hindrance);
    turn.IsSkipped = true;
  }
  turn.Add(StepKind::TurnBegin2, statuses.Log());
  // A hindered fighter still fires its passive and has its recasts and statuses counted down; it
  // loses the command and its gauge.
  turn.Add(StepKind::TurnBegin2, FirePassive(actor, SkillTrigger::TurnBegin));
  if (turn.IsSkipped) {
    actor.Gauge = 0;
  } else if (actor.IsAlly) {
    _log.push_back(Describe(std::move(turn)));
    return false;
  } else {
    PlayCommand(SensibleCommand(_catalogue, _state), turn);
  }
  EndTurn(std::move(turn));
  return true;
}

// Whose gauge is the fullest at the first tick that fills one.
Combat::NextTurn Combat::Foresee() const {
  NextTurn next;
  int fullest = 0;
  for (const Fighter& fighter : _state.Fighters) {
    if (!fighter.Stands()) continue;
    // An ally waiting for its choice still holds a full gauge and would be foreseen as its own
    // successor. PlayCommand will empty it, so it counts as 0 here.
    bool isAboutToAct = fighter.Id == _state.ActorId && fighter.Gauge >= Fighter::FullGauge;
    int gauge = isAboutToAct ? 0 : fighter.Gauge, pace = PaceOf(fighter);
    // Rounded up: 1000 short at a pace of 300 gives 1299 / 300 = 4 ticks, and a full gauge gives
    // 0. Equal ticks go to the fuller gauge, then to the earlier fighter.
    int ticks = std::max(Fighter::FullGauge - gauge + pace - 1, 0) / pace;
    gauge += ticks * pace;
    if (next.ActorId == 0 || ticks < next.Ticks || (ticks == next.Ticks && gauge > fullest)) {
      next = {fighter.Id, ticks};
      fullest = gauge;
    }
  }
  return next;
}

void Combat::FillGauges() {
  // Cleared so that Foresee takes each gauge as it is: an actor that refilled itself during its
  // own command may act again at once.
  _state.ActorId = 0;
  const NextTurn next = Foresee();
  for (Fighter& fighter : _state.Fighters) {
    if (fighter.Stands()) fighter.Gauge += next.Ticks * PaceOf(fighter);
  }
  _state.TurnInWave++;
  _state.Turns++;
  _state.ActorId = next.ActorId;
  _state.ActorGauge = _state.Actor().Gauge;
}

// The status that keeps it from acting this once, if any.
const StatusRow* Combat::RollHindrance(const Fighter& actor) {
  for (const BorneStatus& status : actor.Statuses) {
    const StatusRow& row = _catalogue.Get<StatusRow>(status.Kind);
    if (row.SkipChance > 0 && _state.Dice.Chance(row.SkipChance)) return &row;
  }
  return nullptr;
}

void Combat::PlayCommand(const Command& command, Turn& turn) {
  Fighter& actor = _state.Actor();
  // Emptied before the cast, so gauge that the skill gives its own user is kept.
  actor.Gauge = 0;
  actor.Recasts[command.Index] = command.Skill.Row->Recast;
  Cast cast(_catalogue, _plan, _state, actor, &command.Skill);
  cast.Perform(command.Target);
  turn.Add(StepKind::CommandSkill, cast.Log());
  // Counters come before anyone gets up, so a fighter felled by the command cannot counter it
  // after rising. Once the attacker falls, the remaining counters return nothing.
  for (Fighter* struck : cast.Struck()) turn.Add(StepKind::AfterCommandSkill, Counter(*struck, actor));
  for (Fighter* struck : cast.Struck()) turn.Add(StepKind::AfterCommandSkill, GetUp(*struck));
  turn.Add(StepKind::AfterCommandSkill, GetUp(actor));
}

Rec<BattleSkillLogResponse> Combat::Counter(Fighter& struck, Fighter& attacker) {
  if (!struck.Stands() || !attacker.Stands() || RollHindrance(struck)) return {};
  if (!struck.Has(StatusKind::BuffCounterAttack))
    return AsCounter(FirePassive(struck, SkillTrigger::Counter, &attacker));
  const Skill first = struck.SkillOf(_catalogue, struck.Skills.front());
  Cast cast(_catalogue, _plan, _state, struck, &first);
  cast.Perform({{.Kind = SkillEffectKind::Damage, .Value = BuffCounterPower}}, &attacker);
  Rec<BattleSkillLogResponse> log = AsCounter(cast.Log());
  // The log is present: the attacker stands, and Strike writes even on a miss.
  log.Edit().IsBuffCounter = true;
  return log;
}

Rec<BattleSkillLogResponse> Combat::GetUp(Fighter& fallen) {
  // AntiRevive is tested before firing because Revive would write its refusal, and any log sets
  // HasGotUp, which bars further rises. A passive whose chance fails leaves it unset for a later
  // fall.
  if (fallen.Stands() || fallen.HasGotUp || fallen.Has(StatusKind::AntiRevive)) return {};
  Rec<BattleSkillLogResponse> log = FirePassive(fallen, SkillTrigger::Fall, &fallen);
  fallen.HasGotUp = log.Has();
  return AsCounter(log);
}

// Without a target it finds its own.
Rec<BattleSkillLogResponse> Combat::FirePassive(Fighter& owner, SkillTrigger trigger, Fighter* target) {
  auto own = std::ranges::find(owner.Skills, Skill::PassiveSlot, &CombatantSkill::Slot);
  if (own == owner.Skills.end() || owner.Has(StatusKind::Oblivion)) return {};
  const Skill passive = owner.SkillOf(_catalogue, *own);
  // The trigger is compared first, so no dice are spent on a passive meant for another moment.
  if (passive.Row->Trigger != trigger || !_state.Dice.Chance(passive.Row->Chance)) return {};
  if (!target && Aim(passive.Row->Target).Over == Aim::Spread::One)
    target = SensibleTarget(_state, owner, *passive.Row);
  Cast cast(_catalogue, _plan, _state, owner, &passive);
  cast.Perform(target);
  return cast.Log();
}

void Combat::EndTurn(Turn turn) {
  Fighter& actor = _state.Actor();
  for (BorneStatus& status : actor.Statuses) {
    // A status of 2 turns taken on one's own turn stays at 2 here, then drops to 1 and 0 at the
    // next two.
    if (!std::exchange(status.IsFresh, false)) status.Turns--;
  }
  std::erase_if(actor.Statuses, [](const BorneStatus& status) { return status.Turns == 0; });
  if (actor.IsAlly) _state.AllyTurns++;
  _log.push_back(Describe(std::move(turn)));
}

Rec<BattleTurnLogResponse> Combat::Picture() const {
  return Describe({.IsSkipped = _state.Standing != BattleStateKind::InBattle});
}

bool Combat::CanRequestDraw() const { return _plan.Kind == BattleKind::Sabbath && _state.AllyTurns >= TurnsBeforeDraw; }

int Combat::TurnsLeft() const { return std::max(_plan.TurnLimit - _state.AllyTurns, 0); }

BattleOutcome Combat::Outcome(BattleEnd ifUndecided) const {
  BattleOutcome outcome{.End = ifUndecided,
                        .TotalDamage = _state.TotalDamage(),
                        .FallenRivals = _state.FallenRivals(),
                        .AllyTurns = _state.AllyTurns,
                        .TurnsLeft = TurnsLeft()};
  if (_state.Standing == BattleStateKind::Victory) outcome.End = BattleEnd::Won;
  if (_state.Standing == BattleStateKind::Lose) outcome.End = BattleEnd::Lost;
  for (const Fighter& fighter : _state.Fighters) {
    if (fighter.IsAlly) {
      outcome.DamageByAlly.push_back(fighter.DamageDealt);
    } else {
      outcome.RivalHp += fighter.Hp;
    }
  }
  return outcome;
}

// Reads units, gauge and next actor from _state at this moment, so it belongs after the turn's
// changes and before the next turn's.
Rec<BattleTurnLogResponse> Combat::Describe(Turn turn) const {
  return Rec<BattleTurnLogResponse>::New({.TurnStepLogs = std::move(turn.Steps),
                                          .Units = _state.DescribeUnits(),
                                          .BeforeActionGauge = _state.ActorGauge / Fighter::GaugePoint,
                                          .CurrentWaveNumber = _state.Wave,
                                          .CurrentActionUnitId = _state.ActorId,
                                          .NextActionUnitId = Foresee().ActorId,
                                          .CanRequestDraw = CanRequestDraw(),
                                          .CurrentTurnCountInWave = _state.TurnInWave,
                                          .LeftTurnCount = TurnsLeft(),
                                          .SumTurnCount = _state.Turns,
                                          .IsSkipTurn = turn.IsSkipped,
                                          .TotalDamage = _state.TotalDamage()});
}

}  // namespace server
