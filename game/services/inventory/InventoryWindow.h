#pragma once
#include "game/framework/window/WindowBase.h"

class InventoryController;
class InventoryData;
class InventoryPopupScreen;

// Opens over the present window. Once its popup has gone it stays, hidden, until the next change of windows.
class InventoryWindow : public WindowBase {
public:
  void OnInitialization() override;
  void SetTransitionCode(const std::optional<TransitionCode>& transitionCode) override;

  engine::Ref<::InventoryData> InventoryData();
  engine::Ref<::InventoryController> InventoryController();
  engine::Ref<::InventoryPopupScreen> InventoryPopupScreen();
  FIELDS_ON(WindowBase)
};
