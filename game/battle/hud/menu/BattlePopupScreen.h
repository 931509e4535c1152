#pragma once
#include "game/framework/window/ScreenBase.h"

class BattleMenuPopup;

// Makes and keeps the battle's menu.
class BattlePopupScreen : public ScreenBase {
public:
  // Its template until the screen is initialised.
  engine::Ref<::BattleMenuPopup> BattleMenuPopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, BattleMenuPopup)
};
