/*
 * Declares the popup that turns a new inventory in the window's data into an open list.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class InventoryScroller;

// Shows itself with each inventory that arrives.
class InventoryPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnHide() override;

private:
  void Open(const CorvaneServer::ItemGetUserItemInventoryResponse& inventory);

  engine::Ref<InventoryScroller> _scroller;
  // Active when the scroller has no item left to show.
  engine::Ref<engine::SceneObject> _emptyText;
  FIELDS_ON(PopUp, _scroller, _emptyText)
};
