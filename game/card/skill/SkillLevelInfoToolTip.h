#pragma once
#include "game/card/fwd.h"
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/net/records/Kinds.h"

// Lists what each level of a skill adds; a limit-break skill has a body of its own.
class SkillLevelInfoToolTip : public ToolTipBase {
public:
  void OnInitialization() override;
  void SetData(const std::string& header, const std::string& flavor, CorvaneServer::SkillKind kind);

private:
  engine::Ref<CommonToolTipComponent> _skillLevelInfoComponentPrefab;
  engine::Ref<CommonToolTipComponent> _arousalSkillLevelInfoComponentPrefab;
  FIELDS_ON(ToolTipBase, _skillLevelInfoComponentPrefab, _arousalSkillLevelInfoComponentPrefab)
};
