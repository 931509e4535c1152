#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

// The skill that has risen, by a skill level up or with a limit break.
class SkillLevelupResultPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  // The level before is given as the player read it.
  SkillLevelupResultPopup& SetData(const SkillRecord& resultSkill, int beforeSkillLevel);
  SkillLevelupResultPopup& SetHeader(const std::string& header);

private:
  engine::Ref<ImageLoader> _skillThumbnail;
  engine::Ref<SkillDetailToolTip> _skillDetailToolTip;
  engine::Ref<engine::TextGraphic> _levelInfoText, _skillNameText, _beforeLevelText, _afterLevelText, _headerText;
  FIELDS_ON(PopUp, _skillThumbnail, _skillDetailToolTip, _levelInfoText, _skillNameText, _beforeLevelText,
            _afterLevelText, _headerText)
};
