#pragma once
#include "game/card/fwd.h"

// A row of a list of skills.
struct UnitSkillCellData {
  SkillRecord UserSkill;
  bool IsSelected = false;
};

using UnitSkillCellDataList = std::vector<std::shared_ptr<UnitSkillCellData>>;
