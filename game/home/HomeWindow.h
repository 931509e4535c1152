#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/widgets/fwd.h"

// The first window after the start: from here the player goes everywhere.
class HomeWindow : public WindowBase {
public:
  struct Destination {
    engine::Ref<SimpleButton> Button;
    std::string TransitionCode;
    FIELDS(Button, TransitionCode)
  };

  void OnInitialization() override;
  void OnShow() override;
  // The back key leads out of the game, if the player agrees.
  void Return() override;

private:
  void ShowEdge();

  std::vector<Destination> _destinations;
  FIELDS_ON(WindowBase, _destinations)
};
