#pragma once
#include "game/card/deck/IDeckWindow.h"
#include "game/framework/window/WindowBase.h"

// Where decks are edited with no battle ahead.
class DeckWindow : public WindowBase, public IDeckWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Asks before it drops what is not saved.
  void Return() override;
  FIELDS_ON(WindowBase)
};
