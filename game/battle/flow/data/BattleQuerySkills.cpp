/*
 * Leads from a unit id or a step of the turn to the battle's skill master rows, and packs those
 * rows into the values that a skill button shows. A unit's master lists its skills, each id is
 * looked up among the skill masters, and the recast count is added from the unit's state. The
 * methods keep nothing, so an answer built from the current turn is out of date once the next turn
 * is taken.
 */
#include "game/battle/direction/SkillDirectionStore.h"
#include "game/battle/flow/Converter.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/data/RecordSearch.h"
#include "game/framework/Common.h"

namespace {

constexpr int UnknownRecastTurn = 99;  // a skill without a state is never ready

BattleStatus::ActiveSkill ActiveSkillOf(const BattleRecords::SkillMaster& row, int currentRecastTurn) {
  return {.SkillId = row->Id,
          .SkillKind = row->SkillKind,
          .Element = row->Element,
          .Name = row->Name,
          .SkillLevel = row->Lv,
          .CurrentRecastTurn = currentRecastTurn,
          .MaxRecastTurn = row->MaxRecastTurn,
          .IconAssetName = row->IconAssetName,
          .Description = row->Description,
          .TargetSelect = row->TargetSelect,
          .IsDisabled = row->IsDisabled,
          .HasNoEffect = row->HasNoEffect};
}

}  // namespace

BattleRecords::SkillMaster BattleQuery::GetSkillMasterData(int skillId) const {
  return RecordSearch::WithId(SkillMaster(), skillId);
}

std::vector<engine::Rec<CorvaneServer::BattleUnitSkillResponse>> BattleQuery::GetUnitSkills(int id) const {
  return GetUnitMaster(id)->Skills;
}

// Skills without a master row are dropped, so the result can be shorter than GetUnitSkills; the
// order stays.
std::vector<BattleRecords::SkillMaster> BattleQuery::GetUnitSkillMaster(int unitId) const {
  std::vector<BattleRecords::SkillMaster> rows;
  for (auto& skill : GetUnitSkills(unitId)) {
    if (auto row = GetSkillMasterData(skill->Id); row.Has()) rows.push_back(row);
  }
  return rows;
}

engine::Rec<CorvaneServer::BattleUnitSkillStateResponse> BattleQuery::GetSkillState(int unitId, int skillId) const {
  return RecordSearch::WithId(GetCurrentTurnUnit(unitId)->SkillStates, skillId);
}

// The recast count is the one after the current turn: a state with 2 gives 2, no state gives 99.
std::vector<BattleStatus::ActiveSkill> BattleQuery::GetActiveSkills(int unitId) const {
  std::vector<BattleStatus::ActiveSkill> skills;
  for (auto& row : GetUnitSkillMaster(unitId)) {
    auto state = GetSkillState(unitId, row->Id);
    skills.push_back(ActiveSkillOf(row, state.Has() ? state->CurrentRecastTurn : UnknownRecastTurn));
  }
  return skills;
}

// Starts from the skill states in the battle data, not from the unit master, so the current turn
// has no influence.
std::vector<BattleStatus::ActiveSkill> BattleQuery::GetInitialActiveSkills(int unitId) const {
  std::vector<BattleStatus::ActiveSkill> skills;
  for (auto& state : RecordSearch::WithId(GetInitialUnits(), unitId)->SkillStates) {
    // Id and kind must both match; a row that shares only the id is passed over.
    auto isOfState = [&](auto& row) { return row->Id == state->Id && row->SkillKind == state->SkillKind; };
    if (auto row = RecordSearch::First(SkillMaster(), isOfState); row.Has()) skills.push_back(ActiveSkillOf(row, 0));
  }
  return skills;
}

Define::Battle::TargetKind BattleQuery::GetTargetKind(int skillId) const {
  return Converter::Battle::GetTargetKind(GetSkillMasterData(skillId)->TargetSelect);
}

std::string BattleQuery::GetSkillDirection(TurnStepKind turnStepKind) const {
  BattleRecords::StepLog step = GetTurnStepLog(turnStepKind);
  // Only the front log counts; later skills of the step, such as counters, do not change the
  // direction.
  return step->SkillLogs.empty() ? "" : GetSkillMasterData(step->SkillLogs.front()->SkillId)->SkillDirectionId;
}

// Reads the game's own master table, not the battle data, and so can be static.
Define::Timeline::DirectionSkillKind BattleQuery::GetSkillKind(const std::string& id) {
  return Converter::Battle::GetDirectionSkillKind(Common::Master().SkillDirection->GetSkillDirection(id)->SkillKind);
}
