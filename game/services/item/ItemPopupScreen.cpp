/*
 * Makes the stamina, booster and confirmation popups from their templates and shows the screen
 * they belong to.
 */
#include "game/services/item/ItemPopupScreen.h"

#include "game/services/booster/ConsumeBoosterConfirmPopup.h"
#include "game/services/booster/ItemBoosterPopup.h"
#include "game/services/item/ItemStaminaPopup.h"

REGISTER(ItemPopupScreen);

void ItemPopupScreen::OnInitialization() {
  Make(ItemStaminaPopup, ItemBoosterPopup, ConsumeBoosterConfirmPopup);
  Show();
}
