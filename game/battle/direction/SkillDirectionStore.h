#pragma once
#include "engine/object/OrderedMap.h"
#include "game/battle/direction/SkillDirectionMaster.h"
#include "game/data/MasterManager.h"

// The rows of all tables of skill directions by id.
class SkillDirectionStore {
public:
  using Row = engine::Rec<SkillDirectionMaster>;

  // The first row of an id counts.
  void Setup(const MasterManager::DirectionMaster& directionMaster);
  // Absent for an unknown id.
  Row GetSkillDirection(const std::string& id) const;
  // Of all rows that have one.
  std::vector<std::string> GetAllSceneIds() const;
  std::string GetSceneId(const std::string& id) const { return GetSkillDirection(id)->SceneId; }

private:
  engine::OrderedMap<std::string, Row> _directionDict;
};
