#pragma once
#include "game/data/fwd.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/fwd.h"

class ItemData : public DataBase {
public:
  enum class StaminaKind { Quest, Pvp };
  using ItemList = engine::Rx<engine::Rec<CorvaneServer::ItemGetUserItemListResponse>>;

  ItemList StaminaItemListResponse;  // counted down here after each use
  ItemList BoosterItemListResponse;
  engine::Rx<bool> IsLockCellButton;  // while a use is under way
  StaminaKind CurrentStaminaKind = StaminaKind::Quest;

  static const UserStaminaData& StaminaOf(StaminaKind kind);
  FIELDS_ON(DataBase)
};

// One row of an item list.
struct ItemCellData {
  engine::Rec<CorvaneServer::CommonItemResponse> ItemData;
  ::ItemData::StaminaKind StaminaKind{};
  engine::Ref<::ItemData> Data;
};
