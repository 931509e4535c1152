/*
 * Makes the gift window's three popups from their templates at initialization, before the window's
 * code uses the fields.
 */
#include "game/services/gift/GiftPopUpScreen.h"

#include "game/services/gift/GiftAllReceivePopup.h"
#include "game/services/gift/GiftPopup.h"
#include "game/services/reward/SingleMoukoPopup.h"

REGISTER(GiftPopUpScreen);

void GiftPopUpScreen::OnInitialization() { Make(GiftPopup, GiftSingleReceivePopup, GiftAllReceivePopup); }
