/*
 * Merges the five tables of skill directions into one dictionary, which the lookups then read.
 * Setup has to run first, and running it again replaces everything.
 */
#include "game/battle/direction/SkillDirectionStore.h"

#include "game/core/CorvaneMasterList.h"

void SkillDirectionStore::Setup(const MasterManager::DirectionMaster& directionMaster) {
  _directionDict.Clear();
  // The order decides between tables: an id in both the user command and the monster command table
  // keeps the user's row.
  for (auto& list : {directionMaster.UserCommandSkillDirection, directionMaster.UserPassiveSkillDirection,
                     directionMaster.UserArousalSkillDirection, directionMaster.MonsterCommandSkillDirection,
                     directionMaster.MonsterPassiveSkillDirection}) {
    if (!list) continue;
    for (const Row& row : list->GetList()) {
      if (!_directionDict.Contains(row->Id)) _directionDict.Set(row->Id, row);
    }
  }
}

SkillDirectionStore::Row SkillDirectionStore::GetSkillDirection(const std::string& id) const {
  const Row* row = _directionDict.Find(id);
  return row ? *row : Row();
}

std::vector<std::string> SkillDirectionStore::GetAllSceneIds() const {
  std::vector<std::string> ids;
  for (auto& [id, row] : _directionDict) {
    // Rows that share a scene id each add it, so the list can hold duplicates.
    if (!row->SceneId.empty()) ids.push_back(row->SceneId);
  }
  return ids;
}
