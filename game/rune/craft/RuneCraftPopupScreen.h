/*
 * Holds the workshop's popups, which other parts reach through the window. They can be opened only
 * once OnInitialization has made them.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class RuneCraftItemListPopup;
class RuneCraftMainEnhancePopup;

class RuneCraftPopupScreen : public ScreenBase {
public:
  // Their templates, until the screen is initialised.
  engine::Ref<::RuneCraftItemListPopup> RuneCraftItemListPopup;
  // The leading :: picks the type, as the field bears the same name.
  engine::Ref<::RuneCraftMainEnhancePopup> RuneCraftMainEnhancePopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, RuneCraftItemListPopup, RuneCraftMainEnhancePopup)
};
