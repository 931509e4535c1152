#pragma once
#include "game/battle/hud/numbers/BattleHudComponentBase.h"

// A bold, outlined text for a layout's own use; the controller of the floating pieces does not fill it.
class BattleHudTextComponent : public BattleHudComponentBase {
public:
  engine::Ref<engine::RichText> TextLabel() const;
  void OnShow() override;
  void OnHide() override { SetPosition({}); }
  FIELDS_ON(BattleHudComponentBase)
};
