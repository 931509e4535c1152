#pragma once
#include "game/data/TabbedMenuPopup.h"

// The settings while an episode plays: sound and text.
class EpisodeMenuPopup : public TabbedMenuPopup {
public:
  void OnHide() override;
  FIELDS_ON(TabbedMenuPopup)
};
