/*
 * Keeps the popups of the title in one place, where the title screen and the popups themselves
 * fetch them. OnInitialization has to run first, because the same field holds the template before
 * it and the popup after it.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class TitleClearCachePopup;
class TitleContactPopup;
class TitleMenuPopup;
class TitleTermsOfServiceAgreementRequestPopup;

// The popups of the title. Each field names a template until the screen has made the popup from it.
class TitlePopupScreen : public ScreenBase {
public:
  void OnInitialization() override;

  // Ask again at each use: a reference taken before OnInitialization would still point to the
  // template.
  engine::Ref<TitleMenuPopup> MenuPopup() const { return _menuPopup; }
  engine::Ref<TitleClearCachePopup> ClearCachePopup() const { return _clearCachePopup; }
  engine::Ref<TitleContactPopup> ContactPopup() const { return _contactPopup; }
  engine::Ref<TitleTermsOfServiceAgreementRequestPopup> TermsOfServiceAgreementRequestPopup() const {
    return _termsOfServiceAgreementRequestPopup;
  }

private:
  engine::Ref<TitleMenuPopup> _menuPopup;
  engine::Ref<TitleClearCachePopup> _clearCachePopup;
  engine::Ref<TitleContactPopup> _contactPopup;
  engine::Ref<TitleTermsOfServiceAgreementRequestPopup> _termsOfServiceAgreementRequestPopup;
  FIELDS_ON(ScreenBase, _menuPopup, _clearCachePopup, _contactPopup, _termsOfServiceAgreementRequestPopup)
};
