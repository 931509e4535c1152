/*
 * Finds the parts of a deck window by their types among what the window itself holds, so that
 * cards, panels and popups need to know just this role. The rune popup is reached through the
 * popup screen.
 */
#include "game/card/deck/IDeckWindow.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/rune/RuneSettingPopupBase.h"

engine::Ref<DeckData> IDeckWindow::DeckData() { return Self().GetData<::DeckData>(); }

engine::Ref<DeckController> IDeckWindow::DeckController() { return Self().GetController<::DeckController>(); }

engine::Ref<DeckPopupScreen> IDeckWindow::DeckPopupScreen() { return Self().GetScreen<::DeckPopupScreen>(); }

engine::Ref<RuneSettingPopupBase> IDeckWindow::RuneSettingPopup() { return DeckPopupScreen()->RuneSettingPopup; }

SpecialEffectRecord IDeckWindow::FindSpecialEffect(int cardId) {
  for (const SpecialEffectRecord& effect : SpecialEffectCardList()) {
    if (effect->CardId == cardId) return effect;
  }
  // An empty record, for which Has() is false; callers test that before they read it.
  return {};
}
