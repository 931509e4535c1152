// The part of the PuppetSetup that asks the battle.
#include "game/battle/direction/SkillDirectionStore.h"
#include "game/battle/direction/setup/PuppetSetup.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/core/GenericUtility.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/MotionFactory.h"

// Gathers the scenes of the command skills and the timelines of the motion groups for each unit of
// the current wave. It uses _query unchecked, so a caller must test it first, as
// GetTimelineNamesByExcludeLoaded does.
PuppetSetup::Names PuppetSetup::GetTimelineNamesOfWave() const {
  Names names;
  const MasterManager& tables = Common::Master();
  for (const BattleRecords::Unit& unit : _query->GetWaveUnits(_query->GetCurrentWaveNumber())) {
    BattleRecords::UnitMaster master = _query->GetUnitMaster(unit->Id);
    // A unit without a unified name adds nothing at all, not even the scenes of its skills.
    if (master->UnifiedName.empty()) continue;
    for (const BattleRecords::SkillMaster& skill : _query->GetUnitSkillMaster(unit->Id)) {
      if (skill->SkillKind != CorvaneServer::SkillKind::Command) continue;
      GenericUtility::AddUniqueSafe(names, tables.SkillDirection->GetSceneId(skill->SkillDirectionId));
    }
    // The battle dress may bring timelines of its own.
    for (const std::string& key : {master->UnifiedName, master->AfterMetamorphoseCostumeId}) {
      // Both looks are asked for, so the timelines for after the metamorphosis are there before it
      // happens.
      engine::Rec<BattleMotionGroup> group = tables.Motion->GetBattleMotion(key);
      for (const std::string& name : {group->ArtsTimeline, group->MagicTimeline, group->SupportTimeline}) {
        GenericUtility::AddUniqueSafe(names, name);
      }
    }
  }
  return names;
}
