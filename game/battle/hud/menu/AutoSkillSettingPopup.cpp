/*
 * Readies and shows the three buttons once at setup, and a click on any of them hides the popup.
 */
#include "game/battle/hud/menu/AutoSkillSettingPopup.h"

#include "game/widgets/button/SimpleButton.h"

REGISTER(AutoSkillSettingPopup);

void AutoSkillSettingPopup::OnInitialization() {
  for (const auto& button : {_closeButton, OkButton, CancelButton}) {
    button->Initialization();
    button->Show();
    button->OnClickAsObservable().Subscribe(*this, [this] { Hide(); });
  }
}
