/*
 * Describes a battle as plain data that is exchanged with the server. BattleGetBattleDataResponse
 * brings the fixed data (stage, waves, units, skills) and the starting state, and a
 * BattleExecuteSkillRequest is then answered with further turn logs. A turn log nests steps, skill
 * logs, effect groups and effects, down to the texts and the new state of the target. Fixed
 * "master" records and changing state records are kept apart and joined by Id. A struct may use
 * one that is defined further down, since Rec accepts a type that has only been declared.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// A value-initialised field holds 0, which is none of these four. The finished states 1, 2 and 4
// lie on both sides of InBattle, so compare with InBattle itself and not with < or >.
enum class BattleStateKind { Victory = 1, Lose = 2, InBattle = 3, Draw = 4 };
// The enumerators are repeated here by name for reflection; a new one has to go into both places.
ENUM_NAMES(BattleStateKind, Victory, Lose, InBattle, Draw)

enum class BattleEffectLogTextKind {
  // Invalid is 1, so it differs from the 0 of a field that was never filled.
  Invalid = 1,
  Damage = 2,
  Critical = 3,
  Miss = 4,
  Smash = 5,
  Buff = 6,
  Debuff = 7,
  HpReduce = 8,
  CureHp = 9,
  CannotRebirth = 10,
};
ENUM_NAMES(BattleEffectLogTextKind, Invalid, Damage, Critical, Miss, Smash, Buff, Debuff, HpReduce, CureHp,
           CannotRebirth)

enum class BattleLogStatusEffectKind {
  AntiCure = 1,
  AntiDamage = 2,
  AntiRevive = 3,
  Barrier = 4,
  Burn = 5,
  Confusion = 6,
  Endure = 7,
  Freeze = 8,
  Immunity = 9,
  Paralysis = 10,
  // For the five stats the Down kind is the Up kind plus 6: AtkUp 11 and AtkDown 17, ResUp 15 and
  // ResDown 21. The pair 16 and 22 breaks the pattern in meaning, as 22 is about criticals
  // received. MissRateUp at 30 lies outside the block, so a range check from 11 to 22 misses it.
  AtkUp = 11,
  DefUp = 12,
  AgiUp = 13,
  AccUp = 14,
  ResUp = 15,
  CriticalRateUp = 16,
  AtkDown = 17,
  DefDown = 18,
  AgiDown = 19,
  AccDown = 20,
  ResDown = 21,
  ReceivingCriticalRateDown = 22,
  Taunt = 23,
  AutoCure = 24,
  Stun = 25,
  Brand = 26,
  Sleep = 27,
  Oblivion = 28,
  Silence = 29,
  MissRateUp = 30,
  SlipDamage = 31,
  AntiBuff = 32,
  BuffCounterAttack = 33,
  Poison = 34,
};
ENUM_NAMES(BattleLogStatusEffectKind, AntiCure, AntiDamage, AntiRevive, Barrier, Burn, Confusion, Endure, Freeze,
           Immunity, Paralysis, AtkUp, DefUp, AgiUp, AccUp, ResUp, CriticalRateUp, AtkDown, DefDown, AgiDown, AccDown,
           ResDown, ReceivingCriticalRateDown, Taunt, AutoCure, Stun, Brand, Sleep, Oblivion, Silence, MissRateUp,
           SlipDamage, AntiBuff, BuffCounterAttack, Poison)

struct BattleGetBattleDataResponse {
  // The skill entries of a unit hold just an Id, a kind and a costume; the name, element, level
  // and description are found here by that Id.
  std::vector<Rec<BattleSkillMasterResponse>> SkillMaster;  // every skill that can occur
  Rec<BattleStageMasterResponse> StageMaster;
  std::vector<Rec<BattleUnitMasterResponse>> UnitMaster;  // every unit of every wave
  std::vector<Rec<BattleUnitResponse>> Units;             // their state at the start
  std::vector<Rec<BattleTurnLogResponse>> BattleLog;      // turns to replay at the start
  // The member has the same name as its enum, so the type needs the namespace in front: inside the
  // struct the bare name would mean the member.
  CorvaneServer::BattleStateKind BattleStateKind{};
  Rec<BattleResultResponse> Result;                      // of a finished battle
  Rec<SabbathBattleMasterResponse> SabbathBattleMaster;  // arena only
  Rec<NymphEventBattleMasterResponse> NymphEventMaster;  // nymph event only
  // 95 means 1 minute 35 seconds.
  int BestClearTime = 0;                                 // whole seconds
  bool IsDemo = false;
  FIELDS(SkillMaster, StageMaster, UnitMaster, Units, BattleLog, BattleStateKind, Result, SabbathBattleMaster,
         NymphEventMaster, BestClearTime, IsDemo)
};

// SkillId tells the cases apart, because TargetUnitId is 0 in several of them: SkillId 0 is auto
// mode, while a nonzero SkillId with TargetUnitId 0 is a chosen skill that has random or all
// targets.
struct BattleExecuteSkillRequest {
  int SkillId = 0;       // 0 in auto mode
  int TargetUnitId = 0;  // 0 for random and all targets and in auto mode
  FIELDS(SkillId, TargetUnitId)
};

// Brings no master records and no unit list of its own. Unit states arrive inside the turn logs,
// and names and assets still come from the BattleGetBattleDataResponse received before.
struct BattleExecuteSkillResponse {
  std::vector<Rec<BattleTurnLogResponse>> BattleLog;  // from the turn of the chosen skill on
  CorvaneServer::BattleStateKind BattleStateKind{};
  Rec<BattleResultResponse> Result;  // of a finished battle
  int BestClearTime = 0;             // whole seconds
  FIELDS(BattleLog, BattleStateKind, Result, BestClearTime)
};

// Holds no state kind and no log, just the result. Whether a draw may be requested is told by
// CanRequestDraw in the turn log.
struct BattleDrawResponse {
  Rec<BattleResultResponse> Result;
  FIELDS(Result)
};

// Same shape as BattleDrawResponse, yet a type of its own, so either answer can gain fields
// without touching the other.
struct BattleRetireResponse {
  Rec<BattleResultResponse> Result;
  FIELDS(Result)
};

// The price of a retry in jewels, so that it can be shown before the retry itself.
struct QuestBattleGetConfirmRetryResponse {
  int NecessaryJewelAmount = 0;
  FIELDS(NecessaryJewelAmount)
};

// Starts from new unit states and a new log, but without stage, unit or skill masters; those
// received at the start of the battle still apply.
struct QuestBattleRetryResponse {
  std::vector<Rec<BattleUnitResponse>> Units;
  std::vector<Rec<BattleTurnLogResponse>> BattleLog;
  CorvaneServer::BattleStateKind BattleStateKind{};
  Rec<BattleResultResponse> Result;
  FIELDS(Units, BattleLog, BattleStateKind, Result)
};

struct BattleStageMasterResponse {
  int MaxWaveCount = 0;
  std::string Bg2dAssetName;
  std::vector<Rec<BattleWaveMasterResponse>> WaveMasters;
  bool CanRetry = false;  // after a defeat
  Rec<QuestBattleStageMasterResponse> QuestBattleStageMaster;
  // The countdown that belongs to this limit is LeftTurnCount in the turn log, which also counts
  // turns of the allies.
  int LimitTurn = 0;            // of the allies
  // Phrased as a negative: the default false leaves automatic repeating allowed.
  bool IsNotAutoRound = false;  // the stage cannot be repeated automatically
  // Two flags make three settings: forced auto, forced manual, and both false, where neither mode
  // is imposed.
  bool IsForcedAutoSkill = false;
  bool IsForcedManualSkill = false;
  bool IsBossBattle = false;
  FIELDS(MaxWaveCount, Bg2dAssetName, WaveMasters, CanRetry, QuestBattleStageMaster, LimitTurn, IsNotAutoRound,
         IsForcedAutoSkill, IsForcedManualSkill, IsBossBattle)
};

struct QuestBattleStageMasterResponse {
  CorvaneServer::QuestKind QuestKind{};
  std::string QuestId;
  std::string ChapterId;
  std::string StageId;
  std::string StageName;
  std::string ChapterName;
  FIELDS(QuestKind, QuestId, ChapterId, StageId, StageName, ChapterName)
};

struct BattleWaveMasterResponse {
  // Matches CurrentWaveNumber in the turn log. As an index into an ordered WaveMasters it needs 1
  // taken off: wave 2 is element 1.
  int Number = 0;            // from 1
  std::string BgmAssetName;  // empty: none
  std::string Stage3dAssetName;
  std::string Formation;
  std::string SkillSelectCamera;
  std::string StartCamera;
  std::string StartEffect;
  std::string EndCamera;
  FIELDS(Number, BgmAssetName, Stage3dAssetName, Formation, SkillSelectCamera, StartCamera, StartEffect, EndCamera)
};

struct BattleSkillMasterResponse {
  int Id = 0;
  CorvaneServer::SkillKind SkillKind{};
  std::string Name;
  ElementKind Element{};
  int Lv = 0;
  std::string Description;
  // The full waiting time; the current value for a unit is CurrentRecastTurn in
  // BattleUnitSkillStateResponse.
  int MaxRecastTurn = 0;
  // Plain text and not an enum, so a new target form needs no change in this header.
  std::string TargetSelect;  // "damage_1", "buff_all", …
  std::string IconAssetName;
  std::string SkillDirectionId;  // of its rows in the direction tables
  bool IsDisabled = false;
  bool HasNoEffect = false;  // now
  FIELDS(Id, SkillKind, Name, Element, Lv, Description, MaxRecastTurn, TargetSelect, IconAssetName, SkillDirectionId,
         IsDisabled, HasNoEffect)
};

// The part of a unit that is not repeated in turn logs: looks, level, side and position. Its
// changing part is BattleUnitResponse, joined by Id.
struct BattleUnitMasterResponse {
  int Id = 0;  // unique in the battle
  std::string Name;
  std::string IconAssetName;
  std::string UnifiedName;  // shared by the puppets and motions of a character
  std::string BeforeMetamorphoseCostumeId;
  std::string AfterMetamorphoseCostumeId;
  int ArousalCount = 0;
  std::string PuppetName;
  std::string ChangeColorKind;
  ElementKind Element{};
  int Lv = 0;
  bool IsAlly = false;
  bool IsBoss = false;
  // Separate from IsBoss, so a unit can have one flag without the other.
  bool IsBossHud = false;
  bool IsZombie = false;
  int PositionNumber = 0;
  float Scale = 0;
  // Neither sort nor filter this list, since the position is the skill number: index 0 is skill 1
  // and index 2 is skill 3.
  std::vector<Rec<BattleUnitSkillResponse>> Skills;  // skill 1 first: voices and timelines go by this number
  FIELDS(Id, Name, IconAssetName, UnifiedName, BeforeMetamorphoseCostumeId, AfterMetamorphoseCostumeId, ArousalCount,
         PuppetName, ChangeColorKind, Element, Lv, IsAlly, IsBoss, IsBossHud, IsZombie, PositionNumber, Scale, Skills)
};

struct BattleUnitSkillResponse {
  int Id = 0;
  CorvaneServer::SkillKind SkillKind{};
  std::string CostumeId;
  FIELDS(Id, SkillKind, CostumeId)
};

// The state of a unit.
struct BattleUnitResponse {
  // The Id of the BattleUnitMasterResponse; name, side and skills have to be looked up there.
  int Id = 0;
  int Mhp = 0;
  int CurrentHp = 0;           // 0: broken
  // Clamp it before using it as a share of a bar: 120 would otherwise fill 1.2 bars.
  int CurrentActionGauge = 0;  // may exceed 0 to 100
  std::vector<Rec<BattleStatusEffectResponse>> StatusEffects;
  std::vector<Rec<BattleUnitSkillStateResponse>> SkillStates;
  FIELDS(Id, Mhp, CurrentHp, CurrentActionGauge, StatusEffects, SkillStates)
};

struct BattleStatusEffectResponse {
  BattleLogStatusEffectKind LogStatusEffectKind{};
  int Duration = 0;  // turns
  int Level = 0;
  FIELDS(LogStatusEffectKind, Duration, Level)
};

struct BattleUnitSkillStateResponse {
  int Id = 0;
  CorvaneServer::SkillKind SkillKind{};
  // Joined by Id with BattleSkillMasterResponse, whose MaxRecastTurn is the value to measure this
  // against.
  int CurrentRecastTurn = 0;
  FIELDS(Id, SkillKind, CurrentRecastTurn)
};

// The action of one unit.
struct BattleTurnLogResponse {
  std::vector<Rec<BattleTurnStepLogResponse>> TurnStepLogs;
  std::vector<Rec<BattleUnitResponse>> Units;  // all of the wave
  // Kept beside Units because the gauge of the acting unit before its action can differ from the
  // CurrentActionGauge recorded there.
  int BeforeActionGauge = 0;                   // of the acting unit
  int CurrentWaveNumber = 0;                   // from 1
  int CurrentActionUnitId = 0;
  int NextActionUnitId = 0;
  bool CanRequestDraw = false;     // arena only
  // This count belongs to one wave, whereas LeftTurnCount follows the allies alone; one cannot
  // stand in for the other.
  int CurrentTurnCountInWave = 0;  // from 1
  int LeftTurnCount = 0;           // of the allies
  int SumTurnCount = 0;
  bool IsSkipTurn = false;
  // A running total, not the damage of this turn: 300 followed by 500 means 500 dealt, of which
  // this turn added 200. Summing over turn logs would count damage twice.
  int TotalDamage = 0;  // so far, in raids
  FIELDS(TurnStepLogs, Units, BeforeActionGauge, CurrentWaveNumber, CurrentActionUnitId, NextActionUnitId,
         CanRequestDraw, CurrentTurnCountInWave, LeftTurnCount, SumTurnCount, IsSkipTurn, TotalDamage)
};

struct BattleTurnStepLogResponse {
  // Stored as an int, so the enum need not be known to this header; it has to be converted where
  // the step is played.
  int StepKind = 0;  // a Define::Battle::TurnStepKind
  std::vector<Rec<BattleSkillLogResponse>> SkillLogs;
  FIELDS(StepKind, SkillLogs)
};

// One use of a skill by one unit. In a counter, SkillId is the skill now carried out and
// CounterSkillId the one that provoked it.
struct BattleSkillLogResponse {
  int SkillId = 0;
  int UnitId = 0;
  bool IsCounter = false;
  CorvaneServer::SkillKind SkillKind{};
  std::vector<Rec<BattleEffectLogGroupResponse>> EffectLogGroups;
  bool IsBuffCounter = false;  // triggered by a buff
  int CounterSkillId = 0;      // that triggered the counter
  FIELDS(SkillId, UnitId, IsCounter, SkillKind, EffectLogGroups, IsBuffCounter, CounterSkillId)
};

// Wraps a single list to keep one more level in the log: flattening the groups would lose which
// effects belong together.
struct BattleEffectLogGroupResponse {
  std::vector<Rec<BattleEffectLogResponse>> EffectLogs;
  FIELDS(EffectLogs)
};

struct BattleEffectLogResponse {
  std::vector<Rec<BattleEffectLogTextResponse>> Texts;
  // A replacement, not a change to add: if a unit goes from 1000 to 700, CurrentHp is 700 here and
  // the 300 appears at most in Texts. Applying the same log again therefore gives the same state.
  Rec<BattleUnitResponse> TargetUnit;  // its whole state after the effect
  FIELDS(Texts, TargetUnit)
};

struct BattleEffectLogTextResponse {
  // Classifies the text; the wording itself is already complete in Text.
  BattleEffectLogTextKind EffectLogTextKind{};
  int SkillId = 0;
  // The side that caused the effect. The unit that receives it is TargetUnit of the enclosing
  // BattleEffectLogResponse.
  int SkillUnitId = 0;  // the unit that owns the skill
  std::string Text;     // shown as it is
  FIELDS(EffectLogTextKind, SkillId, SkillUnitId, Text)
};

// Level changes of the user and the characters come first and do not depend on the mode; the six
// slots after them each belong to one kind of battle.
struct BattleResultResponse {
  Rec<BattleUserLvUpResponse> UserLvUp;
  std::vector<Rec<BattleKizunaLvUpResponse>> KizunaLvUpList;
  Rec<QuestBattleResultResponse> QuestBattleResult;
  Rec<SabbathBattleResultResponse> SabbathBattleResult;
  Rec<NymphEventBattleResultResponse> NymphEventBattleResult;
  Rec<SoloRaidBattleResultResponse> SoloRaidBattleResult;
  Rec<TeamRaidBattleResultResponse> TeamRaidBattleResult;
  Rec<BoxGachaEventBattleResultResponse> BoxGachaEventBattleResult;
  FIELDS(UserLvUp, KizunaLvUpList, QuestBattleResult, SabbathBattleResult, NymphEventBattleResult, SoloRaidBattleResult,
         TeamRaidBattleResult, BoxGachaEventBattleResult)
};

struct BattleUserLvUpResponse {
  std::string UserName;
  std::string IconAssetName;
  int BeforeLv = 0;
  // A fraction in spite of its name: 0.8 is 80 percent of the level. From level 10 at 0.8 to level
  // 12 at 0.25 the bar runs full twice before it stops, so the two fractions say nothing without
  // the levels.
  float BeforeExpPercent = 0;  // 0 to 1, within the level
  int AfterLv = 0;
  float AfterExpPercent = 0;
  int MaxLv = 0;
  int IncreaseQuestMaxStamina = 0;
  FIELDS(UserName, IconAssetName, BeforeLv, BeforeExpPercent, AfterLv, AfterExpPercent, MaxLv, IncreaseQuestMaxStamina)
};

// The counterpart of BattleUserLvUpResponse for one character, with the same level and fraction
// rules, plus the rewards that come with it.
struct BattleKizunaLvUpResponse {
  std::string CharacterThumbnailAssetName;
  std::string CharacterName;
  int BeforeLv = 0;
  float BeforeExpPercent = 0;  // 0 to 1, within the level
  int AfterLv = 0;
  float AfterExpPercent = 0;
  int MaxLv = 0;
  std::vector<Rec<CommonItemResponse>> RewardList;
  FIELDS(CharacterThumbnailAssetName, CharacterName, BeforeLv, BeforeExpPercent, AfterLv, AfterExpPercent, MaxLv,
         RewardList)
};

// Rewards of a first victory are kept apart from the ordinary ones, so they can be shown
// separately; either list may be empty.
struct QuestBattleResultResponse {
  std::vector<Rec<CommonItemResponse>> FirstVictoryRewardList;
  std::vector<Rec<CommonItemResponse>> VictoryRewardList;
  FIELDS(FirstVictoryRewardList, VictoryRewardList)
};

}  // namespace CorvaneServer

// These stand outside the namespace and so need full names. Each has its RECORD in Battle.cpp, and
// the two lists have to stay in step.
EXTERN_RECORD(CorvaneServer::BattleGetBattleDataResponse);
EXTERN_RECORD(CorvaneServer::BattleExecuteSkillRequest);
EXTERN_RECORD(CorvaneServer::BattleExecuteSkillResponse);
EXTERN_RECORD(CorvaneServer::BattleDrawResponse);
EXTERN_RECORD(CorvaneServer::BattleRetireResponse);
EXTERN_RECORD(CorvaneServer::QuestBattleGetConfirmRetryResponse);
EXTERN_RECORD(CorvaneServer::QuestBattleRetryResponse);
EXTERN_RECORD(CorvaneServer::BattleStageMasterResponse);
EXTERN_RECORD(CorvaneServer::QuestBattleStageMasterResponse);
EXTERN_RECORD(CorvaneServer::BattleWaveMasterResponse);
EXTERN_RECORD(CorvaneServer::BattleSkillMasterResponse);
EXTERN_RECORD(CorvaneServer::BattleUnitMasterResponse);
EXTERN_RECORD(CorvaneServer::BattleUnitSkillResponse);
EXTERN_RECORD(CorvaneServer::BattleUnitResponse);
EXTERN_RECORD(CorvaneServer::BattleStatusEffectResponse);
EXTERN_RECORD(CorvaneServer::BattleUnitSkillStateResponse);
EXTERN_RECORD(CorvaneServer::BattleTurnLogResponse);
EXTERN_RECORD(CorvaneServer::BattleTurnStepLogResponse);
EXTERN_RECORD(CorvaneServer::BattleSkillLogResponse);
EXTERN_RECORD(CorvaneServer::BattleEffectLogGroupResponse);
EXTERN_RECORD(CorvaneServer::BattleEffectLogResponse);
EXTERN_RECORD(CorvaneServer::BattleEffectLogTextResponse);
EXTERN_RECORD(CorvaneServer::BattleResultResponse);
EXTERN_RECORD(CorvaneServer::BattleUserLvUpResponse);
EXTERN_RECORD(CorvaneServer::BattleKizunaLvUpResponse);
EXTERN_RECORD(CorvaneServer::QuestBattleResultResponse);
