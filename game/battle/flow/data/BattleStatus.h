#pragma once
#include <deque>

#include "engine/files/TimeSpan.h"
#include "game/core/define/Battle.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Battle.h"

class BattlePuppet;
class BattleUnitHudComponent;
class TearDropComponent;
class UiFollower;

// Short names for the records that all of the battle handles.
namespace BattleRecords {
using EffectLog = engine::Rec<CorvaneServer::BattleEffectLogResponse>;
using EffectLogs = std::vector<EffectLog>;
using SkillLog = engine::Rec<CorvaneServer::BattleSkillLogResponse>;
using StepLog = engine::Rec<CorvaneServer::BattleTurnStepLogResponse>;
using TurnLog = engine::Rec<CorvaneServer::BattleTurnLogResponse>;
using TurnLogs = std::vector<TurnLog>;
using Unit = engine::Rec<CorvaneServer::BattleUnitResponse>;
using Units = std::vector<Unit>;
using UnitMaster = engine::Rec<CorvaneServer::BattleUnitMasterResponse>;
using SkillMaster = engine::Rec<CorvaneServer::BattleSkillMasterResponse>;
using StatusEffects = std::vector<engine::Rec<CorvaneServer::BattleStatusEffectResponse>>;
}  // namespace BattleRecords

// What the client knows of the running battle. It lies beside the BattleQuery, which answers all questions about it.
class BattleStatus : public DataBase {
public:
  // What the server has sent.
  struct BattleInfo {
    engine::Rec<CorvaneServer::BattleGetBattleDataResponse> GetBattleData;
    engine::Rec<CorvaneServer::BattleExecuteSkillResponse> ExecuteData;  // the last one
    BattleRecords::TurnLogs BattleLog;                                   // to be played now
    engine::Rec<CorvaneServer::QuestBattleGetConfirmRetryResponse> PaymentData;
    engine::Rec<CorvaneServer::BattleResultResponse> ResultData;
  };

  // One unit on the field, for one wave.
  struct PawnData {
    int PositionNumber = 0;
    Define::Battle::PlayerKind PlayerKind{};
    int UnitId = 0;
    std::string UnitName;
    CorvaneServer::ElementKind Element{};
    std::string CostumeId;
    int ArousalCount = 0;

    // The choice of this turn.
    int SkillId = -1;
    std::string SkillIconAssetName;
    CorvaneServer::SkillKind SkillKind{};
    CorvaneServer::ElementKind SkillElement{};
    std::string SkillName;
    int TargetUnitId = 0;

    engine::Ref<BattlePuppet> Puppet;
    engine::Ref<BattleUnitHudComponent> UnitHudComponent;
    engine::Ref<UiFollower> UnitHudFollower;
    engine::Ref<TearDropComponent> DropItem;
    engine::Rx<bool> IsBreak;  // from the start of its fall on
    engine::Rx<bool> IsDead;   // gone from the field

    bool IsAlly() const { return PlayerKind == Define::Battle::PlayerKind::Ally; }
  };

  struct ActiveSkill {
    int SkillId = 0;
    CorvaneServer::SkillKind SkillKind{};
    CorvaneServer::ElementKind Element{};
    std::string Name;
    int SkillLevel = 0;
    int CurrentRecastTurn = 0;
    int MaxRecastTurn = 0;
    std::string IconAssetName;
    std::string Description;
    std::string TargetSelect;
    bool IsDisabled = false;
    bool HasNoEffect = false;
  };

  // A unit's values as far as they have been shown. They follow the log as its numbers pop up.
  struct UnitParameter {
    UnitParameter(int id, std::string name, int hp, int mhp, int actionGauge)
        : Id(id), Name(std::move(name)), Hp(hp), Mhp(mhp), ActionGauge(actionGauge), OldHp(hp) {}

    int Id;
    std::string Name;
    engine::Rx<int> Hp;
    engine::Rx<int> Mhp;
    engine::Rx<int> ActionGauge;
    int OldHp;  // the last one that the puppet has reacted to
    BattleRecords::StatusEffects StatusEffects;
    BattleRecords::StatusEffects OldStatusEffects;  // before the last update
    bool Has(CorvaneServer::BattleLogStatusEffectKind kind) const;
  };

  struct TimeInfo {
    CorvaneServer::QuestKind QuestKind{};
    std::string StageId;
    double StartTime = 0;  // real seconds since the start of the program; 0: not measured
    engine::TimeSpan ClearTime;
    engine::TimeSpan BestTime;
    bool IsNewRecord = false;
  };

  BattleInfo BattleData;
  std::deque<BattleRecords::TurnLog> TurnQueue;
  std::vector<std::shared_ptr<PawnData>> PawnDataList;
  std::vector<ActiveSkill> ActiveSkills;
  std::vector<std::shared_ptr<UnitParameter>> UnitParameterList;
  std::optional<TimeInfo> RecordTime;

  void OnClose() override;
  FIELDS_ON(DataBase)
};

// Null for none.
using BattlePawn = std::shared_ptr<BattleStatus::PawnData>;
using BattlePawns = std::vector<BattlePawn>;

bool HasStatusEffect(const BattleRecords::StatusEffects& effects, CorvaneServer::BattleLogStatusEffectKind kind);
bool HasText(const BattleRecords::EffectLog& log, CorvaneServer::BattleEffectLogTextKind kind);
bool HasText(const BattleRecords::EffectLogs& logs, CorvaneServer::BattleEffectLogTextKind kind);
// Those of all groups, in order.
BattleRecords::EffectLogs EffectLogsOf(const BattleRecords::SkillLog& skillLog);
BattleRecords::EffectLogs EffectLogsOf(const std::vector<BattleRecords::SkillLog>& skillLogs);
// Each once, in the order of their first logs.
std::vector<int> TargetIdsOf(const BattleRecords::EffectLogs& logs);
