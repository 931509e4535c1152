#include "game/boot/TitlePopupScreen.h"

#include "game/boot/TitleClearCachePopup.h"
#include "game/boot/TitleContactPopup.h"
#include "game/boot/TitleMenuPopup.h"
#include "game/boot/TitleTermsOfServiceAgreementRequestPopup.h"

REGISTER(TitlePopupScreen);

void TitlePopupScreen::OnInitialization() {
  _menuPopup = AddCorvaneBehaviour(_menuPopup, Transform());
  _clearCachePopup = AddCorvaneBehaviour(_clearCachePopup, Transform());
  _contactPopup = AddCorvaneBehaviour(_contactPopup, Transform());
  _termsOfServiceAgreementRequestPopup = AddCorvaneBehaviour(_termsOfServiceAgreementRequestPopup, Transform());
}
