#pragma once
#include "game/battle/direction/setup/CharacterSet.h"
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/session/BattleControllerBase.h"
#include "game/core/define/Timeline.h"

namespace CorvaneServer {
enum class SabbathUserKind;
}

// Answers all questions about the battle that the server has sent, and keeps the place in its log. It copies nothing:
// each answer comes from the data in force. What is missing is an absent record, a null pawn, 0 or empty.
class BattleQuery : public BattleControllerBase {
public:
  using PlayerKind = Define::Battle::PlayerKind;
  using TurnStepKind = Define::Battle::TurnStepKind;
  using TextKind = CorvaneServer::BattleEffectLogTextKind;
  using Puppets = std::vector<engine::Ref<BattlePuppet>>;
  using Profile = engine::Rec<CorvaneServer::UserProfileResponse>;

  BattleRecords::TurnLog CurrentTurnLog;
  // A copy of the turn that was current before.
  BattleRecords::TurnLog BeforeTurnLog;
  BattlePawn CurrentActionPawn;
  BattlePawn NextActionPawn;
  bool IsRequestedWithdraw = false;

  void OnInitialization() override;
  void OnClose() override;

  // The data: BattleQuery.cpp, as all down to the outcome.
  BattleStatus& Data() const;
  BattleStatus::BattleInfo& BattleData() const { return Data().BattleData; }
  const engine::Rec<CorvaneServer::BattleGetBattleDataResponse>& GetBattleData() const;
  const engine::Rec<CorvaneServer::BattleExecuteSkillResponse>& ExecuteData() const;
  const BattleRecords::TurnLogs& BattleLog() const { return BattleData().BattleLog; }
  const engine::Rec<CorvaneServer::BattleResultResponse>& Result() const { return BattleData().ResultData; }
  bool IsValidGetBattleData() const { return GetBattleData().Has(); }
  const std::vector<BattleRecords::SkillMaster>& SkillMaster() const { return GetBattleData()->SkillMaster; }
  const std::vector<BattleRecords::UnitMaster>& UnitMaster() const { return GetBattleData()->UnitMaster; }
  const std::vector<engine::Rec<CorvaneServer::BattleWaveMasterResponse>>& WaveMaster() const;
  const engine::Rec<CorvaneServer::BattleStageMasterResponse>& StageMaster() const;
  BattlePawns& PawnDataList() const { return Data().PawnDataList; }
  std::vector<std::shared_ptr<BattleStatus::UnitParameter>>& UnitParameterList() const;
  const std::optional<BattleStatus::TimeInfo>& RecordTime() const { return Data().RecordTime; }

  // The turns. A new log does not touch the queue by itself.
  const std::deque<BattleRecords::TurnLog>& CreateTurnQueue();
  const std::deque<BattleRecords::TurnLog>& CreateTurnQueue(int waveNumber);
  // Takes the next turn off the queue; none is current when that is empty.
  BattleRecords::TurnLog CreateCurrentTurn();
  int GetTurnLogQueueCount() const;
  int GetBattleLogCount() const;
  BattleRecords::TurnLog GetHeadTurnLogResponse() const;
  BattleRecords::TurnLog GetLastTurnLogResponse() const;
  BattlePawn GetCurrentAction() const { return CurrentActionPawn; }
  BattlePawn GetNextAction() const { return NextActionPawn; }
  // Without a current turn these three read the first turn of the log.
  BattleRecords::Units GetCurrentTurnUnits() const;
  int GetCurrentTurnInWave() const;
  int GetCurrentWaveNumber() const;
  int GetFinalWaveNumber() const { return StageMaster()->MaxWaveCount; }
  // Its state after the turn.
  BattleRecords::Unit GetCurrentTurnUnit(int id) const;
  bool IsAliveInCurrentTurn(const BattlePawn& pawn) const;

  // The waves.
  BattleRecords::Units GetWaveUnits(int waveNumber) const;
  void RemoveWaveLog(int waveNumber);
  // Makes it the current turn; the acting pawns stay.
  void SetNextWaveLog();
  BattleRecords::TurnLog GetNextWaveLog() const;
  // Turns are queued, but none of this wave.
  bool ExistOnlyNextWaveLog() const;

  // The steps of the current turn.
  BattleRecords::StepLog GetTurnStepLog(TurnStepKind stepKind) const;
  int GetTurnStepLogCount() const;
  // The turn is the head of a wave, in which nobody acts.
  bool IsWaveBeginTurn() const;
  std::vector<BattleRecords::SkillLog> GetCounterLogs(TurnStepKind stepKind) const;
  BattleRecords::EffectLogs GetEffectLogs(TurnStepKind turnStepKind, const BattlePawn& triggerPawn,
                                          bool isCounter) const;
  std::vector<engine::Rec<CorvaneServer::BattleEffectLogTextResponse>> GetEffectLogTexts(TurnStepKind turnStepKind,
                                                                                         bool isCounter) const;
  BattleRecords::EffectLogs GetWaveBeginEffectLogs() const;

  // The targets, as unit ids: all of the step's first skill.
  std::vector<int> GetTargetUnits(TurnStepKind turnStepKind) const;
  // Those whom the pawn harms, then those of its own side whom it cures.
  std::vector<int> GetAttackTargetUnits(TurnStepKind turnStepKind, const BattlePawn& triggerPawn) const;
  // The first one that the unit strikes at, if any.
  std::vector<int> GetPriorityTarget(TurnStepKind turnStepKind, int triggerUnitId) const;
  // The command fells somebody.
  bool HasCurrentTurnAttackBreak() const;
  bool HasCurrentTurnAttackBreak(const BattlePawn& targetPawn, TurnStepKind stepKind) const;
  // How often one target gets such a text at most.
  int GetTargetMaxContinuous(TurnStepKind turnStepKind, TextKind effectLogTextKind) const;

  // The outcome: how the battle stands at the end of the log.
  Define::Battle::BattleStateKind BattleStateKind() const;
  // Won, and the last turn has been reached.
  bool IsVictory() const;
  // One that the turn does not name still stands.
  bool IsBossBeaten() const;
  bool GetCanRequestDraw() const;
  int GetTotalDamage() const;
  int GetAllyRemainTurn() const;

  // Pawns and their values: BattleQueryUnits.cpp. `initial`: from the battle data, else for a new wave.
  BattleQuery& CreateUnitParameter(bool initial);
  BattleQuery& CreatePawns();
  std::vector<CharacterSet> GetCharacterSetList() const;
  static Define::Puppet::PuppetKind GetPuppetKind(const std::string& puppetName);
  BattleQuery& UpdatePawnDataByUnitData(const BattleRecords::Unit& unitResponse);
  BattleQuery& UpdatePawnDataByTurnEnd();
  BattleQuery& UpdateStatusEffect(int unitId, const BattleRecords::StatusEffects& statusEffectResponse);
  BattleQuery& UpdateStatusEffect(const BattlePawn& pawn, const BattleRecords::StatusEffects& statusEffectResponse);
  // What it looks like on a puppet.
  static Define::Battle::StatusEffects GetAvailablePlayEffect(CorvaneServer::BattleLogStatusEffectKind kind);
  bool IsAntiRevive(const BattlePawn& pawn) const;
  void DestroyDropItems();

  // The sides. The fallen count, except for the active puppets.
  const BattlePawns& GetAllPawns() const { return PawnDataList(); }
  BattlePawns GetAllyPawns() const { return GetPawnDataList(PlayerKind::Ally); }
  BattlePawns GetRivalPawns() const { return GetPawnDataList(PlayerKind::Rival); }
  BattlePawns GetPawnDataList(PlayerKind playerKind) const;
  BattlePawn GetPawnData(int userId) const;
  int GetAllyPawnDataIndex(int userId) const;
  // The first boss, else the first rival.
  BattlePawn GetBossPawn() const;
  Puppets GetAllPuppets() const;
  Puppets GetAllyPuppets() const;
  Puppets GetRivalPuppets() const;
  Puppets GetActiveAllyPuppets() const;
  Puppets GetActiveRivalPuppets() const;
  // One for each log.
  BattlePawns GetTargetPawn(const BattleRecords::EffectLogs& effectLogs) const;
  Puppets GetTargetPuppet(const BattleRecords::EffectLogs& effectLogs) const;
  // The bystanders of a skill. Among the puppets are none that fall or have fallen.
  Puppets GetHideTargetPuppets(const BattlePawn& triggerPawn, TurnStepKind stepKind) const;
  BattlePawns GetHideTargetPawns(const BattlePawn& triggerPawn, TurnStepKind stepKind) const;
  std::shared_ptr<BattleStatus::UnitParameter> GetUnitParameter(int unitId) const;
  BattleRecords::UnitMaster GetUnitMaster(int unitId) const;
  std::vector<BattleRecords::UnitMaster> GetUnitMaster(PlayerKind playerKind) const;
  bool GetIsBossUnit(const BattlePawn& pawn) const;
  bool GetIsBossHud(const BattlePawn& pawn) const;
  // As the battle data gave them, whatever the wave.
  const BattleRecords::Units& GetInitialUnits() const { return GetBattleData()->Units; }
  BattleRecords::Units GetInitialUnits(PlayerKind kind) const;
  int GetTeamUnitCount(PlayerKind playerKind) const;
  int GetAllyCount() const { return GetTeamUnitCount(PlayerKind::Ally); }
  int GetRivalCount() const { return GetTeamUnitCount(PlayerKind::Rival); }

  // The skills: BattleQuerySkills.cpp.
  BattleRecords::SkillMaster GetSkillMasterData(int skillId) const;
  std::vector<engine::Rec<CorvaneServer::BattleUnitSkillResponse>> GetUnitSkills(int id) const;
  std::vector<BattleRecords::SkillMaster> GetUnitSkillMaster(int unitId) const;
  engine::Rec<CorvaneServer::BattleUnitSkillStateResponse> GetSkillState(int unitId, int skillId) const;
  std::vector<BattleStatus::ActiveSkill> GetActiveSkills(int unitId) const;
  // For building the buttons: in the order of the unit's skill states, and all ready.
  std::vector<BattleStatus::ActiveSkill> GetInitialActiveSkills(int unitId) const;
  Define::Battle::TargetKind GetTargetKind(int skillId) const;
  // The direction id of the step's first skill, and the kind of such an id.
  std::string GetSkillDirection(TurnStepKind turnStepKind) const;
  static Define::Timeline::DirectionSkillKind GetSkillKind(const std::string& id);

  // The stage: BattleQueryStage.cpp.
  Define::Battle::BattleKind BattleKind() const;
  bool IsSabbath() const { return BattleKind() == Define::Battle::BattleKind::Sabbath; }
  const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& GetStageMaster() const;
  CorvaneServer::QuestKind GetQuestKind() const { return GetStageMaster()->QuestKind; }
  bool GetIsBossBattle() const { return StageMaster()->IsBossBattle; }
  bool IsRaidBattle() const { return GetQuestKind() == CorvaneServer::QuestKind::SoloRaid || IsTeamRaid(); }
  bool IsTeamRaid() const { return GetQuestKind() == CorvaneServer::QuestKind::TeamRaid; }
  bool IsNymphEvent() const { return GetQuestKind() == CorvaneServer::QuestKind::NymphEvent; }
  bool IsChallengeQuest() const { return GetQuestKind() == CorvaneServer::QuestKind::Challenge; }
  bool IsTowerEvent() const { return GetQuestKind() == CorvaneServer::QuestKind::Tower; }
  bool IsBoxGachaBossBattle() const;
  bool IsTowerLastBattle() const;
  bool GetIsBossWave(bool initial) const;
  // A boss comes in any wave.
  bool GetBossBattleStatge() const;
  bool IsForcedManualSkill() const { return StageMaster()->IsForcedManualSkill; }
  bool IsForcedAutoSkill() const { return StageMaster()->IsForcedAutoSkill; }
  bool IsNotAutoRound() const { return StageMaster()->IsNotAutoRound; }
  std::string GetStageName() const { return GetStageMaster()->StageName; }
  // With the level of its boss.
  std::string GetRaidBattleStageName() const;
  // One of the two, as fits the battle.
  std::string GetTitle() const { return IsRaidBattle() ? GetRaidBattleStageName() : GetStageName(); }
  std::string GetChapterName() const;

  // The current wave.
  std::string GetBgmAssetName() const;
  std::string GetStartEffect() const;
  std::string GetStageAssetName() const;
  std::string GetRivalFormation() const;
  std::string GetAllyFormation() const;
  std::string GetStartCamera() const;
  std::string GetEndCamera() const;

  // The clear time, in real seconds. `available`: the battle is seen from its beginning.
  void StartRecordTime(bool available);
  // True for a new best time.
  bool StopRecordTime();
  const std::optional<BattleStatus::TimeInfo>& GetRecordTime() const { return RecordTime(); }

  // The arena.
  Profile GetSabbathMyUserProfile() const;
  Profile GetSabbathTargetUserProfile() const;
  int GetSabbathMyUserScore() const;
  int GetSabbathTargetUserScore() const;
  std::string GetSabbathMyUserName() const;
  std::string GetSabbathTargetUserName() const;
  std::string GetSabbathMyUserIcon() const;
  std::string GetSabbathTargetUserIcon() const;
  CorvaneServer::CharacterKind GetSabbathMyUserCharacterKind() const;
  CorvaneServer::CharacterKind GetSabbathTargetUserCharacterKind() const;
  std::string GetSabbathMyUserCostume() const;
  std::string GetSabbathTargetCostume() const;
  int GetSabbathMyUserArousal() const;
  int GetSabbathTargetUserArousal() const;
  CorvaneServer::SabbathUserKind GetSabbathTargetUserKind() const;

  // The nymph event.
  int GetEventPointInBattle() const;
  int GetDropEventPoint(int unitId) const;
  bool IsRareNymph(int unitId) const;

private:
  // The current one, else the first of the log.
  BattleRecords::TurnLog TurnInView() const;
  // The same for the counters of a raid, which read the server's answers.
  BattleRecords::TurnLog CountedTurn() const;
  BattleRecords::EffectLogs EffectLogsBy(TurnStepKind stepKind, int unitId) const;
  void CreatePawnData();
  std::string CostumeOf(const BattleRecords::UnitMaster& master) const;
  engine::Rec<CorvaneServer::BattleWaveMasterResponse> CurrentWaveMaster() const;
  engine::Rec<CorvaneServer::BattleWaveMasterResponse> WaveMasterByPosition() const;

  mutable engine::Ref<BattleStatus> _data;
  FIELDS_ON(BattleControllerBase)
};
