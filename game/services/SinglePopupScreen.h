#pragma once
#include "game/framework/window/ScreenBase.h"

// The screen of a window that is one popup and lives for one opening. Showing the screen opens the popup, and the
// window closes when that has gone: by the player, at any moment of its animation, or with all others after an error.
class SinglePopupScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override { _closing.Clear(); }

private:
  engine::Ref<PopUp> _popup;  // a template until the screen has made the popup from it
  engine::SubscriptionSlot _closing;
  FIELDS_ON(ScreenBase, _popup)
};
