#include "game/services/item/ItemPopupScreen.h"

#include "game/services/booster/ConsumeBoosterConfirmPopup.h"
#include "game/services/booster/ItemBoosterPopup.h"
#include "game/services/item/ItemStaminaPopup.h"

REGISTER(ItemPopupScreen);

void ItemPopupScreen::OnInitialization() {
  ItemStaminaPopup = AddCorvaneBehaviour(ItemStaminaPopup, Transform());
  ItemBoosterPopup = AddCorvaneBehaviour(ItemBoosterPopup, Transform());
  ConsumeBoosterConfirmPopup = AddCorvaneBehaviour(ConsumeBoosterConfirmPopup, Transform());
  Show();
}
