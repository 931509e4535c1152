/*
 * Holds the last inventory answer as an observable value between controller and popup.
 */
#pragma once
#include "game/framework/component/DataBase.h"
#include "game/net/records/fwd.h"

class InventoryData : public DataBase {
public:
  engine::Rx<engine::Rec<CorvaneServer::ItemGetUserItemInventoryResponse>> UserItemInventoryResponse;
  FIELDS_ON(DataBase)
};
