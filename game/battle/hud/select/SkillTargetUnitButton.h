#pragma once
#include "game/battle/hud/select/SkillTargetButton.h"

// The area over the unit itself. It has neither base nor mask.
class SkillTargetUnitButton : public SkillTargetButton {
public:
  SkillTargetButton& ForceOperation(bool, bool) override { return *this; }
  FIELDS_ON(SkillTargetButton)
};
