#pragma once
#include "game/framework/window/ScreenBase.h"

class CardExchangeConfirmPopup;

class CardExchangePopupScreen : public ScreenBase {
public:
  engine::Ref<::CardExchangeConfirmPopup> CardExchangeConfirmPopup;  // its template, until the screen is initialised

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, CardExchangeConfirmPopup)
};
