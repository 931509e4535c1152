/*
 * Declares the controller that fetches the inventory into the window's data for its subscribers.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/item/ItemApi.h"

class InventoryController : public ControllerBase {
public:
  ApiCall<CorvaneServer::ItemGetUserItemInventoryResponse> AcquireData();

private:
  ItemApi _api;
  FIELDS_ON(ControllerBase)
};
