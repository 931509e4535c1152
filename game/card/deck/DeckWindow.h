#pragma once
#include "game/card/deck/IDeckWindow.h"
#include "game/framework/window/WindowBase.h"

// Where decks are edited with no battle ahead.
class DeckWindow : public WindowBase, public IDeckWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;
  void ConfirmLeaving(engine::Callback leave) override;
  FIELDS_ON(WindowBase)
};
