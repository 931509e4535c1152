#pragma once
#include "game/framework/popup/PopUp.h"

class BoosterPopupHeaderPanel;
class ItemBoosterScroller;

// The boosters that run, and below them those that the player owns.
class ItemBoosterPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

private:
  engine::Ref<ItemBoosterScroller> _itemScroller;
  engine::Ref<BoosterPopupHeaderPanel> _headerPanel;
  FIELDS_ON(PopUp, _itemScroller, _headerPanel)
};
