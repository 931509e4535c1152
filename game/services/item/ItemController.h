#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/item/ItemApi.h"

class ItemData;

class ItemController : public ControllerBase {
public:
  using ListCall = ApiCall<CorvaneServer::ItemGetUserItemListResponse>;

  void OnInitialization() override;

  // These two serve the stamina that the data names.
  ListCall GetStaminaItemList();
  ApiCall<> ItemUseStaminaApi(const std::string& moukoId);
  ListCall GetBoosterItemList();
  ListCall UseBoosterItem(const std::string& moukoId);

private:
  void UseLocalItem(const std::string& moukoId);
  // Until the call is over, however it ends.
  Hold LockCells();

  ItemApi _api;
  engine::Ref<ItemData> _itemData;
  FIELDS_ON(ControllerBase)
};
