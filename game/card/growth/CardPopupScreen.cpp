/*
 * Makes the popups of the card list in a queue of tasks and gives other parts of the window access
 * to them. Parts reach a popup through Of, which needs a window that has this screen.
 */
#include "game/card/growth/CardPopupScreen.h"

#include "game/card/growth/arousal/ArousalMaterialCardSelectPopup.h"
#include "game/card/growth/arousal/ArousalMaterialItemSelectPopup.h"
#include "game/card/growth/arousal/ArousalPopup.h"
#include "game/card/growth/level/CardLevelUpPopup.h"
#include "game/card/growth/reset/CardResetConfirmPopup.h"
#include "game/card/growth/skill/SkillLevelUpPopup.h"
#include "game/card/growth/skill/SkillLevelupResultPopup.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/framework/popup/PopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/rune/RuneSettingPopupBase.h"

REGISTER(CardPopupScreen);

CardPopupScreen& CardPopupScreen::Of(const CorvaneBehaviour& part) {
  return *part.RootWindow->GetScreen<CardPopupScreen>();
}

void CardPopupScreen::OnInitialization() {
  AddTaskList(Making(CardLevelUpPopup, SkillLevelUpPopup, SkillLevelupResultPopup, ArousalPopup,
                     ArousalMaterialCardSelectPopup, ArousalMaterialItemSelectPopup, RuneSettingPopup,
                     RuneSettingConfirmPopup, RuneRemoveConfirmPopup, CardResetConfirmPopup));
  // Must stay behind the popups in the queue: once ready, the fields have to name made popups, not
  // templates.
  AddTask({*this, [this] { SetIsReady(true); }});
}

void CardPopupScreen::RefreshRuneSettingPopup() {
  RuneSettingPopup->RefreshUiBySelectingCard();
  // A question still open was asked about the runes before the change, so it is closed.
  for (auto& question : {RuneSettingConfirmPopup, RuneRemoveConfirmPopup}) {
    if (question->IsLive()) question->Hide();
  }
}
