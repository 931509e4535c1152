#pragma once
#include "game/arena/SabbathScreenBase.h"

class SabbathUnitSelectPanel;

// The choice of the deck that attacks the chosen opponent.
class SabbathUnitScreen : public SabbathScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<SabbathUnitSelectPanel> _unitSelectPanel;

  FIELDS_ON(SabbathScreenBase, _unitSelectPanel)
};
