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

template <class T>
void CardPopupScreen::Make(engine::Ref<T>& popup) {
  AddTask({*this, [this, &popup] { popup = AddCorvaneBehaviour(popup, Transform()); }});
}

void CardPopupScreen::OnInitialization() {
  Make(CardLevelUpPopup);
  Make(SkillLevelUpPopup);
  Make(SkillLevelupResultPopup);
  Make(ArousalPopup);
  Make(ArousalMaterialCardSelectPopup);
  Make(ArousalMaterialItemSelectPopup);
  Make(RuneSettingPopup);
  Make(RuneSettingConfirmPopup);
  Make(RuneRemoveConfirmPopup);
  Make(CardResetConfirmPopup);
  AddTask({*this, [this] { SetIsReady(true); }});
}

void CardPopupScreen::RefreshRuneSettingPopup() {
  RuneSettingPopup->RefreshUiBySelectingCard();
  for (auto& question : {RuneSettingConfirmPopup, RuneRemoveConfirmPopup}) {
    if (question->IsLive()) question->Hide();
  }
}
