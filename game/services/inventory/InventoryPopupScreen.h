#pragma once
#include "game/framework/window/ScreenBase.h"

class InventoryPopup;

class InventoryPopupScreen : public ScreenBase {
public:
  engine::Ref<::InventoryPopup> InventoryPopup;  // the template until the screen has made the popup

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, InventoryPopup)
};
