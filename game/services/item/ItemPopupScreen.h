#pragma once
#include "game/framework/window/ScreenBase.h"

class ConsumeBoosterConfirmPopup;
class ItemBoosterPopup;
class ItemStaminaPopup;

// Each field names a template until the screen has made the popup from it.
class ItemPopupScreen : public ScreenBase {
public:
  engine::Ref<::ItemStaminaPopup> ItemStaminaPopup;
  engine::Ref<::ItemBoosterPopup> ItemBoosterPopup;
  engine::Ref<::ConsumeBoosterConfirmPopup> ConsumeBoosterConfirmPopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, ItemStaminaPopup, ItemBoosterPopup, ConsumeBoosterConfirmPopup)
};
