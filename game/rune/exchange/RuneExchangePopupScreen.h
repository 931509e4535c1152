/*
 * Declares the screen that holds the exchange's two popups, which other parts reach through its
 * public members.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/rune/fwd.h"

class RuneExchangeConfirmPopup;

class RuneExchangePopupScreen : public ScreenBase {
public:
  // Their templates, until the screen is initialised.
  engine::Ref<::RuneExchangeConfirmPopup> RuneExchangeConfirmPopup;
  // The member has the name of its class, so the type needs the leading ::.
  engine::Ref<::RuneRemoveConfirmPopup> RuneRemoveConfirmPopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, RuneExchangeConfirmPopup, RuneRemoveConfirmPopup)
};
