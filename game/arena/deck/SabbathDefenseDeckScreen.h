/*
 * Declares the screen that edits the defence deck, with a single panel doing the work inside the
 * shared frame.
 */
#pragma once
#include "game/arena/SabbathScreenBase.h"

class SabbathDefenseDeckPanel;

// The deck that other players fight.
class SabbathDefenseDeckScreen : public SabbathScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<SabbathDefenseDeckPanel> _unitSelectPanel;

  FIELDS_ON(SabbathScreenBase, _unitSelectPanel)
};
