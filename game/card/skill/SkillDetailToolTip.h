/*
 * Tooltip that takes its content from a skill record.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/tooltip/ToolTipBase.h"

class SkillDetailToolTip : public ToolTipBase {
public:
  void SetData(const SkillRecord& skill);
  FIELDS_ON(ToolTipBase)
};
