#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/services/item/ItemData.h"

class ItemController;
class ItemPopupScreen;

// The host of the popups in which items are used. Each opens on a freshly fetched list.
class ItemWindow : public WindowBase {
public:
  void OnInitialization() override { SetIsReady(true); }

  // Opens the popup that recovers that stamina.
  ItemWindow& SetStaminaKind(::ItemData::StaminaKind kind);
  void ShowBoosterPopup();

  engine::Ref<::ItemData> ItemData();
  engine::Ref<::ItemController> ItemController();
  engine::Ref<::ItemPopupScreen> ItemPopupScreen();
  FIELDS_ON(WindowBase)
};
