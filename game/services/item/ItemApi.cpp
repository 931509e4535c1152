/*
 * Wraps each item request as one post to the server and returns the call, so that callers can
 * attach their own handlers.
 */
#include "game/services/item/ItemApi.h"

#include "game/core/define/Api.h"
#include "game/net/records/Items.h"

namespace ItemAction = Define::Api::ItemAction;

ApiCall<CorvaneServer::ItemGetUserItemListResponse> ItemApi::GetUserItemList(const std::string& moukoKind) const {
  return Server().Post(ItemAction::GetUserItemList, CorvaneServer::ItemGetUserItemListRequest{moukoKind});
}

ApiCall<> ItemApi::UseStaminaItem(const std::string& moukoId) const {
  return Server().Post(ItemAction::UseStaminaItem, CorvaneServer::ItemUseItemRequest{moukoId});
}

// Sends the same request as UseStaminaItem under another action; ItemController uses it when the
// current stamina is not that of quests.
ApiCall<> ItemApi::UseSabbathStaminaItem(const std::string& moukoId) const {
  return Server().Post(ItemAction::UseSabbathStaminaItem, CorvaneServer::ItemUseItemRequest{moukoId});
}

// The answer carries a list, so ItemController replaces its booster list and needs no countdown of
// its own.
ApiCall<CorvaneServer::ItemGetUserItemListResponse> ItemApi::UseBoosterItem(const std::string& moukoId) const {
  return Server().Post(ItemAction::UseBoosterItem, CorvaneServer::ItemUseItemRequest{moukoId});
}

ApiCall<CorvaneServer::ItemGetUserItemInventoryResponse> ItemApi::GetUserItemInventory() const {
  return Server().Post(ItemAction::GetUserItemInventory);
}

ApiCall<CorvaneServer::ItemGetJewelDetailResponse> ItemApi::GetJewelDetail() const {
  return Server().Post(ItemAction::GetJewelDetail);
}
