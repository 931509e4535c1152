#pragma once
#include "game/data/TabbedMenuPopup.h"

// The settings of the player.
class HomeMenuPopup : public TabbedMenuPopup {
public:
  void OnHide() override;
  FIELDS_ON(TabbedMenuPopup)
};
