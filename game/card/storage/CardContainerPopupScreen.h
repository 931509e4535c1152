#pragma once
#include "game/framework/window/ScreenBase.h"

class CardContainerPopup;

class CardContainerPopupScreen : public ScreenBase {
public:
  engine::Ref<::CardContainerPopup> CardContainerPopup;  // its template, until the screen is initialised

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, CardContainerPopup)
};
