#pragma once
#include "game/card/fwd.h"
#include "game/framework/window/ScreenBase.h"

class ArousalMaterialCardSelectPopup;
class ArousalMaterialItemSelectPopup;
class CardLevelUpPopup;
class CardResetConfirmPopup;
class SkillLevelUpPopup;
class SkillLevelupResultPopup;

// The popups of the card list. Each field names a template until the screen has made the popup, one a frame; then it is
// ready.
class CardPopupScreen : public ScreenBase {
public:
  engine::Ref<::CardLevelUpPopup> CardLevelUpPopup;
  engine::Ref<::SkillLevelUpPopup> SkillLevelUpPopup;
  engine::Ref<::SkillLevelupResultPopup> SkillLevelupResultPopup;
  engine::Ref<::ArousalPopup> ArousalPopup;
  engine::Ref<::ArousalMaterialCardSelectPopup> ArousalMaterialCardSelectPopup;
  engine::Ref<::ArousalMaterialItemSelectPopup> ArousalMaterialItemSelectPopup;
  engine::Ref<RuneSettingPopupBase> RuneSettingPopup;
  engine::Ref<PopUp> RuneSettingConfirmPopup;
  engine::Ref<PopUp> RuneRemoveConfirmPopup;
  engine::Ref<::CardResetConfirmPopup> CardResetConfirmPopup;

  // That of the window in which the part stands.
  static CardPopupScreen& Of(const CorvaneBehaviour& part);

  void OnInitialization() override;
  // A rune has been changed.
  void RefreshRuneSettingPopup();

private:
  FIELDS_ON(ScreenBase, CardLevelUpPopup, SkillLevelUpPopup, SkillLevelupResultPopup, ArousalPopup,
            ArousalMaterialCardSelectPopup, ArousalMaterialItemSelectPopup, RuneSettingPopup, RuneSettingConfirmPopup,
            RuneRemoveConfirmPopup, CardResetConfirmPopup)
};
