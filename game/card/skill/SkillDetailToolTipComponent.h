/*
 * Declares the body of a skill's tooltip and the data it reads. SetData receives the base type and
 * casts it, so a sender must pass a SkillDetailToolTipData for anything to change.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/Kinds.h"

// What the tooltip of a skill shows. It grows with the description.
class SkillDetailToolTipComponent : public ToolTipComponentBase {
public:
  struct SkillDetailToolTipData : ToolTipDataBase {
    bool IsBattle = false;
    CorvaneServer::SkillKind SkillKind{};
    int SkillId = 0;
    // As in the skill record; the component takes off one for an Arousal skill when it writes the
    // text.
    int Level = 0;
    int MaxLevel = 0;  // 0: not shown
    std::string Name;
    std::string MainEffectComment;
    // 0 reads "なし" and empties the suffix.
    int RecastTurnCount = 0;
  };

  SkillDetailToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<engine::TextGraphic> _skillNameText, _skillLevelText, _skillMaxLevelText, _skillLevelInfoText;
  // Switched off as a whole where MaxLevel is 0.
  engine::Ref<engine::SceneObject> _skillMaxLevelContainer;
  engine::Ref<engine::TextGraphic> _mainEffectText, _recastTurnCountText, _recastSuffixText;
  FIELDS_ON(ToolTipComponentBase, _skillNameText, _skillLevelText, _skillMaxLevelText, _skillLevelInfoText,
            _skillMaxLevelContainer, _mainEffectText, _recastTurnCountText, _recastSuffixText)
};
