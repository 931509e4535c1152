#pragma once
#include "game/framework/component/ComponentUiBase.h"

// Gives the scroll view beside it the game's wheel speed, and ends that don't give way.
class ScrollInitializer : public ComponentUiBase {
public:
  void OnInitialization() override;
  FIELDS_ON(ComponentUiBase)
};
