#pragma once
#include "game/net/ApiBase.h"

class ItemApi : public ApiBase {
public:
  ApiCall<CorvaneServer::ItemGetUserItemListResponse> GetUserItemList(const std::string& moukoKind) const;
  // The header of their answers brings the new stamina.
  ApiCall<> UseStaminaItem(const std::string& moukoId) const;
  ApiCall<> UseSabbathStaminaItem(const std::string& moukoId) const;
  // Answers with the booster items that are left.
  ApiCall<CorvaneServer::ItemGetUserItemListResponse> UseBoosterItem(const std::string& moukoId) const;
  ApiCall<CorvaneServer::ItemGetUserItemInventoryResponse> GetUserItemInventory() const;
  ApiCall<CorvaneServer::ItemGetJewelDetailResponse> GetJewelDetail() const;
};
