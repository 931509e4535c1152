/*
 * Makes the title's popups from their templates when the screen is initialised, so that the
 * getters then return finished popups.
 */
#include "game/boot/TitlePopupScreen.h"

#include "game/boot/TitleClearCachePopup.h"
#include "game/boot/TitleContactPopup.h"
#include "game/boot/TitleMenuPopup.h"
#include "game/boot/TitleTermsOfServiceAgreementRequestPopup.h"

REGISTER(TitlePopupScreen);

void TitlePopupScreen::OnInitialization() {
  Make(_menuPopup, _clearCachePopup, _contactPopup, _termsOfServiceAgreementRequestPopup);
}
