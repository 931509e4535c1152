#pragma once
#include "game/framework/window/WindowBase.h"

// Every card of the game, owned or not.
class CardCatalogWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;
  FIELDS_ON(WindowBase)
};
