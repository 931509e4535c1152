#pragma once
#include "engine/ui/ListView.h"
#include "game/card/fwd.h"
#include "game/card/skill/UnitSkillCellData.h"

// A row of a list of skills.
class UnitSkillCell : public engine::ListCell {
public:
  engine::Ref<ToggleButton> Button;
  SkillRecord UserSkillData;

  // Without data it stays as it is.
  void SetData(const std::shared_ptr<UnitSkillCellData>& data);

private:
  engine::Ref<ImageLoader> _thumbnail;
  engine::Ref<engine::TextGraphic> _skillNameText, _skillEffectText;
  engine::Ref<ElementIcon> _elementIcon;
  engine::Ref<SkillDetailToolTip> _toolTip;
  FIELDS_ON(ListCell, Button, _thumbnail, _skillNameText, _skillEffectText, _elementIcon, _toolTip)
};
