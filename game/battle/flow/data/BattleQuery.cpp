/*
 * Answers questions about a battle from its recorded turn logs and steps through them.
 * CreateTurnQueue fills the queue, and each CreateCurrentTurn takes one turn from it and makes it
 * current; most queries about steps, skills and effects then read that current turn. Some fall
 * back to the head of the log or to the server responses while no turn is current. The records,
 * the queue and the unit parameters live in BattleStatus on the same scene object.
 */
#include "game/battle/flow/data/BattleQuery.h"

#include <array>
#include <map>

#include "engine/object/Clone.h"
#include "game/battle/flow/data/RecordSearch.h"

REGISTER(BattleQuery);

void BattleQuery::OnInitialization() {
  CurrentTurnLog.Reset();
  CurrentActionPawn = NextActionPawn = nullptr;
  Data().Initialization();
}

void BattleQuery::OnClose() { Data().Close(); }

BattleStatus& BattleQuery::Data() const {
  // Fetched on first use and kept; a BattleStatus must be on the scene object by then, as the
  // pointer is followed unchecked.
  if (!_data) _data = SceneObject()->Get<BattleStatus>();
  return *_data;
}

const engine::Rec<CorvaneServer::BattleGetBattleDataResponse>& BattleQuery::GetBattleData() const {
  return BattleData().GetBattleData;
}

const engine::Rec<CorvaneServer::BattleExecuteSkillResponse>& BattleQuery::ExecuteData() const {
  return BattleData().ExecuteData;
}

const std::vector<engine::Rec<CorvaneServer::BattleWaveMasterResponse>>& BattleQuery::WaveMaster() const {
  return StageMaster()->WaveMasters;
}

const engine::Rec<CorvaneServer::BattleStageMasterResponse>& BattleQuery::StageMaster() const {
  return GetBattleData()->StageMaster;
}

std::vector<std::shared_ptr<BattleStatus::UnitParameter>>& BattleQuery::UnitParameterList() const {
  return Data().UnitParameterList;
}

const std::deque<BattleRecords::TurnLog>& BattleQuery::CreateTurnQueue() {
  // The queue is a container of its own: taking turns from it leaves the battle log whole for the
  // queries that read its head and end. Turns still waiting are replaced.
  return Data().TurnQueue = {BattleLog().begin(), BattleLog().end()};
}

const std::deque<BattleRecords::TurnLog>& BattleQuery::CreateTurnQueue(int waveNumber) {
  // Starts again from the full log, so turns already played come back if they belong to this wave;
  // a wave without turns leaves an empty queue.
  CreateTurnQueue();
  std::erase_if(Data().TurnQueue, [=](auto& turn) { return turn->CurrentWaveNumber != waveNumber; });
  return Data().TurnQueue;
}

// Ends the current turn and takes the next from the queue, together with the pawns that act now
// and next. The ended turn is kept as a deep copy in BeforeTurnLog, which stays as it was when no
// turn was current.
BattleRecords::TurnLog BattleQuery::CreateCurrentTurn() {
  if (CurrentTurnLog.Has()) BeforeTurnLog = engine::DeepCopy(CurrentTurnLog);
  // Cleared before the queue is looked at, so that after the last turn neither a log nor a pawn of
  // it lingers.
  CurrentTurnLog.Reset();
  CurrentActionPawn = NextActionPawn = nullptr;
  auto& queue = Data().TurnQueue;
  if (queue.empty()) return {};
  CurrentTurnLog = queue.front();
  queue.pop_front();
  CurrentActionPawn = GetPawnData(CurrentTurnLog->CurrentActionUnitId);
  NextActionPawn = GetPawnData(CurrentTurnLog->NextActionUnitId);
  return CurrentTurnLog;
}

// Turns still to come; the current one has already left the queue.
int BattleQuery::GetTurnLogQueueCount() const { return std::ssize(Data().TurnQueue); }

int BattleQuery::GetBattleLogCount() const { return std::ssize(BattleLog()); }

BattleRecords::TurnLog BattleQuery::GetHeadTurnLogResponse() const {
  return BattleLog().empty() ? BattleRecords::TurnLog() : BattleLog().front();
}

BattleRecords::TurnLog BattleQuery::GetLastTurnLogResponse() const {
  return BattleLog().empty() ? BattleRecords::TurnLog() : BattleLog().back();
}

// The current turn, or the first of the log while none is current. That holds before the first
// turn and also after CreateCurrentTurn has found the queue empty.
BattleRecords::TurnLog BattleQuery::TurnInView() const {
  return CurrentTurnLog.Has() ? CurrentTurnLog : GetHeadTurnLogResponse();
}

BattleRecords::Units BattleQuery::GetCurrentTurnUnits() const {
  BattleRecords::TurnLog turn = TurnInView();
  return turn.Has() ? turn->Units : GetInitialUnits();
}

int BattleQuery::GetCurrentTurnInWave() const {
  BattleRecords::TurnLog turn = TurnInView();
  return turn.Has() ? turn->CurrentTurnCountInWave : 1;
}

int BattleQuery::GetCurrentWaveNumber() const {
  BattleRecords::TurnLog turn = TurnInView();
  int number = turn.Has() ? turn->CurrentWaveNumber : 1;
  // Held between 1 and the final wave: with three waves, 0 gives 1 and 4 gives 3.
  return number < 1 ? 1 : std::min(number, GetFinalWaveNumber());
}

// Reads the current turn alone, without the fallback of TurnInView.
BattleRecords::Unit BattleQuery::GetCurrentTurnUnit(int id) const {
  return RecordSearch::WithId(CurrentTurnLog->Units, id);
}

bool BattleQuery::IsAliveInCurrentTurn(const BattlePawn& pawn) const {
  // Judged by the HP in the turn's record, not by the state of the pawn. A null pawn is not alive.
  return pawn && GetCurrentTurnUnit(pawn->UnitId)->CurrentHp > 0;
}

bool BattleQuery::IsBossBeaten() const {
  BattlePawn boss = GetBossPawn();
  // A boss missing from this turn's units is not beaten, so his record must exist before his HP
  // counts.
  return boss && GetCurrentTurnUnit(boss->UnitId).Has() && !IsAliveInCurrentTurn(boss);
}

BattleRecords::Units BattleQuery::GetWaveUnits(int waveNumber) const {
  // The units as they stand in the first logged turn of that wave.
  return RecordSearch::First(BattleLog(), [=](auto& turn) { return turn->CurrentWaveNumber == waveNumber; })->Units;
}

void BattleQuery::RemoveWaveLog(int waveNumber) {
  // Only the log loses these turns; a queue made earlier keeps them until it is created again.
  std::erase_if(BattleData().BattleLog, [=](auto& turn) { return turn->CurrentWaveNumber == waveNumber; });
}

// Makes the next wave's first turn current straight from the log. Nothing is taken from the queue
// and the acting pawns stay as they are, unlike in CreateCurrentTurn.
void BattleQuery::SetNextWaveLog() {
  if (CurrentTurnLog.Has()) BeforeTurnLog = engine::DeepCopy(CurrentTurnLog);
  CurrentTurnLog = GetNextWaveLog();
}

BattleRecords::TurnLog BattleQuery::GetNextWaveLog() const {
  if (!CurrentTurnLog.Has()) return {};
  int next = CurrentTurnLog->CurrentWaveNumber + 1;
  return RecordSearch::First(BattleLog(), [=](auto& turn) { return turn->CurrentWaveNumber == next; });
}

bool BattleQuery::ExistOnlyNextWaveLog() const {
  auto isLater = [this](auto& turn) { return turn->CurrentWaveNumber > CurrentTurnLog->CurrentWaveNumber; };
  // The count comes first because all_of holds for an empty queue, and Has before the lambda reads
  // the current wave. In wave 1, a queue of waves 2, 2, 3 gives true and one of 1, 2 gives false.
  return GetTurnLogQueueCount() > 0 && CurrentTurnLog.Has() && std::ranges::all_of(Data().TurnQueue, isLater);
}

BattleRecords::StepLog BattleQuery::GetTurnStepLog(TurnStepKind stepKind) const {
  return RecordSearch::First(CurrentTurnLog->TurnStepLogs,
                             [=](auto& step) { return step->StepKind == static_cast<int>(stepKind); });
}

int BattleQuery::GetTurnStepLogCount() const { return std::ssize(CurrentTurnLog->TurnStepLogs); }

bool BattleQuery::IsWaveBeginTurn() const {
  // True only when beginning the wave is the sole step; a turn that also holds a skill step is an
  // ordinary one.
  return GetTurnStepLog(TurnStepKind::WaveBegin).Has() && GetTurnStepLogCount() == 1;
}

std::vector<BattleRecords::SkillLog> BattleQuery::GetCounterLogs(TurnStepKind stepKind) const {
  return RecordSearch::All(GetTurnStepLog(stepKind)->SkillLogs, [](auto& skill) { return skill->IsCounter; });
}

BattleRecords::EffectLogs BattleQuery::GetEffectLogs(TurnStepKind turnStepKind, const BattlePawn& triggerPawn,
                                                     bool isCounter) const {
  if (!triggerPawn) return {};
  // Both must match, so a unit's counters are kept apart from the skills it used on its own turn.
  return EffectLogsOf(RecordSearch::All(GetTurnStepLog(turnStepKind)->SkillLogs, [&](auto& skill) {
    return skill->IsCounter == isCounter && skill->UnitId == triggerPawn->UnitId;
  }));
}

std::vector<engine::Rec<CorvaneServer::BattleEffectLogTextResponse>> BattleQuery::GetEffectLogTexts(
    TurnStepKind turnStepKind, bool isCounter) const {
  std::vector<engine::Rec<CorvaneServer::BattleEffectLogTextResponse>> texts;
  for (auto& skill : GetTurnStepLog(turnStepKind)->SkillLogs) {
    if (skill->IsCounter != isCounter) continue;
    for (auto& log : EffectLogsOf(skill)) texts.insert(texts.end(), log->Texts.begin(), log->Texts.end());
  }
  return texts;
}

BattleRecords::EffectLogs BattleQuery::GetWaveBeginEffectLogs() const {
  std::vector<BattleRecords::SkillLog> skills;
  // Gathers the skills of all steps without looking at their kind, so it fits turns for which
  // IsWaveBeginTurn holds.
  for (auto& step : CurrentTurnLog->TurnStepLogs) {
    skills.insert(skills.end(), step->SkillLogs.begin(), step->SkillLogs.end());
  }
  return EffectLogsOf(skills);
}

// Counters and ordinary skills of the unit together, unlike GetEffectLogs.
BattleRecords::EffectLogs BattleQuery::EffectLogsBy(TurnStepKind stepKind, int unitId) const {
  return EffectLogsOf(
      RecordSearch::All(GetTurnStepLog(stepKind)->SkillLogs, [=](auto& skill) { return skill->UnitId == unitId; }));
}

std::vector<int> BattleQuery::GetTargetUnits(TurnStepKind turnStepKind) const {
  BattleRecords::StepLog step = GetTurnStepLog(turnStepKind);
  // Only the first skill of the step counts; targets of later skills, such as counters, are left
  // out.
  return step->SkillLogs.empty() ? std::vector<int>() : TargetIdsOf(EffectLogsOf(step->SkillLogs.front()));
}

std::vector<int> BattleQuery::GetAttackTargetUnits(TurnStepKind turnStepKind, const BattlePawn& triggerPawn) const {
  using enum TextKind;
  if (!triggerPawn) return {};
  BattleRecords::EffectLogs logs = EffectLogsBy(turnStepKind, triggerPawn->UnitId);
  // First the targets that were struck, weakened or withstood the skill, judged by the texts of
  // their effect logs.
  std::vector<int> ids = TargetIdsOf(RecordSearch::All(logs, [](auto& log) {
    return std::ranges::any_of(std::array{Invalid, Damage, Debuff, HpReduce, CannotRebirth},
                               [&](TextKind kind) { return HasText(log, kind); });
  }));
  for (int id : TargetIdsOf(RecordSearch::All(logs, [](auto& log) { return HasText(log, CureHp); }))) {
    BattlePawn cured = GetPawnData(id);
    // Healing counts only on the trigger's own side. A unit that was both hit and healed is listed
    // twice, since the ids are not compared.
    if (cured && cured->IsAlly() == triggerPawn->IsAlly()) ids.push_back(id);
  }
  return ids;
}

std::vector<int> BattleQuery::GetPriorityTarget(TurnStepKind turnStepKind, int triggerUnitId) const {
  using enum TextKind;
  for (auto& log : EffectLogsBy(turnStepKind, triggerUnitId)) {
    // The first effect log with one of these texts decides, so the result holds one id at most,
    // and the order of the kinds does not matter.
    for (TextKind kind : {Damage, Critical, Miss, Smash}) {
      if (HasText(log, kind)) return {log->TargetUnit->Id};
    }
  }
  return {};
}

bool BattleQuery::HasCurrentTurnAttackBreak() const {
  return std::ranges::any_of(EffectLogsOf(GetTurnStepLog(TurnStepKind::CommandSkill)->SkillLogs),
                             [](auto& log) { return log->TargetUnit->CurrentHp == 0; });
}

bool BattleQuery::HasCurrentTurnAttackBreak(const BattlePawn& targetPawn, TurnStepKind stepKind) const {
  // The HP is the one recorded with the effect, so a unit revived later in the turn still counts
  // as broken here.
  return targetPawn && std::ranges::any_of(EffectLogsOf(GetTurnStepLog(stepKind)->SkillLogs), [&](auto& log) {
           return log->TargetUnit->Id == targetPawn->UnitId && log->TargetUnit->CurrentHp < 1;
         });
}

int BattleQuery::GetTargetMaxContinuous(TurnStepKind turnStepKind, TextKind effectLogTextKind) const {
  std::map<int, int> counts;
  int most = 0;
  for (auto& skill : GetTurnStepLog(turnStepKind)->SkillLogs) {
    if (skill->IsCounter) continue;
    for (auto& log : EffectLogsOf(skill)) {
      // Counted per target over all the skills that are not counters. A hit on another unit in
      // between does not break the count: hits on 1, 2, 1 give 2.
      if (HasText(log, effectLogTextKind)) most = std::max(most, ++counts[log->TargetUnit->Id]);
    }
  }
  return most;
}

Define::Battle::BattleStateKind BattleQuery::BattleStateKind() const {
  return static_cast<Define::Battle::BattleStateKind>(
      ExecuteData()->BattleLog.empty() ? GetBattleData()->BattleStateKind : ExecuteData()->BattleStateKind);
}

bool BattleQuery::IsVictory() const {
  // The response already holds the result while its turns are still waiting to be played, so the
  // queue must be empty and the final wave reached first.
  return GetTurnLogQueueCount() == 0 && GetCurrentWaveNumber() == GetFinalWaveNumber() &&
         BattleStateKind() == Define::Battle::BattleStateKind::Victory;
}

bool BattleQuery::GetCanRequestDraw() const { return IsSabbath() && CurrentTurnLog->CanRequestDraw; }

// Without a current turn this takes the newest response that has a log, where TurnInView takes the
// head of the battle log.
BattleRecords::TurnLog BattleQuery::CountedTurn() const {
  if (CurrentTurnLog.Has()) return CurrentTurnLog;
  auto& log = ExecuteData()->BattleLog.empty() ? GetBattleData()->BattleLog : ExecuteData()->BattleLog;
  return log.empty() ? BattleRecords::TurnLog() : log.front();
}

int BattleQuery::GetTotalDamage() const {
  // A battle that stands at turn 1 of wave 1 with nothing executed shows 0, whatever its log
  // holds. One taken up further on shows its recorded total, and a negative total counts as 0.
  bool hasBegun = CurrentTurnLog.Has() || !ExecuteData()->BattleLog.empty() || GetCurrentTurnInWave() != 1 ||
                  GetCurrentWaveNumber() != 1;
  return hasBegun ? std::max(CountedTurn()->TotalDamage, 0) : 0;
}

int BattleQuery::GetAllyRemainTurn() const {
  BattleRecords::TurnLog turn = CountedTurn();
  int limit = StageMaster()->LimitTurn;
  // Kept between 0 and the stage's limit: with a limit of 20, 25 turns left give 20 and -1 gives
  // 0. Before any turn is logged the whole limit remains.
  return std::max(0, turn.Has() ? std::min(turn->LeftTurnCount, limit) : limit);
}
