#pragma once
#include "game/card/fwd.h"
#include "game/framework/window/WindowBase.h"

// The hub of cards, decks and runes.
class CardFirstWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

  FIELDS_ON(WindowBase)
};
