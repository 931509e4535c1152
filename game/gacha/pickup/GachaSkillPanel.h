/*
 * Declares a panel that takes all it shows from one skill record. SetSkill replaces the texts and
 * asks for the new icon, so the same panel can serve one skill after another.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// One skill by itself.
class GachaSkillPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetSkill(const SkillRecord& skill);

private:
  engine::Ref<engine::TextGraphic> _skillNameText, _skillLevelText, _skillMaxLevelText, _mainEffectText;
  engine::Ref<ImageLoader> _skillIconLoader;
  engine::Ref<CommonToolTip> _skillLevelInfoToolTip;  // optional
  FIELDS_ON(SimplePanel, _skillNameText, _skillLevelText, _skillMaxLevelText, _mainEffectText, _skillIconLoader,
            _skillLevelInfoToolTip)
};
