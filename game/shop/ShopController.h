#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/shop/ShopApi.h"
#include "game/shop/fwd.h"

class ShopController : public ControllerBase {
public:
  struct ShopAddress {
    Define::Shop::ShopKind Kind;
    std::string Id;
  };
  // Of "shop/kind/id"; none for any other code.
  static std::optional<ShopAddress> TryParseShopTransitionCode(const std::string& code);

  void GetShopFirstScreen();
  // Into the list of that kind of shop.
  ShopApi::ListCall GetShopGoodsList(Define::Shop::ShopKind shopKind, const std::string& shopId);
  // These three are about the shop that is open.
  ShopApi::ListCall ReloadShopGoodsList();
  void UpdateBellShopGoods();
  void UnlockSlot(const std::string& slotId);
  // Says so, and then hides all popups.
  void UpdateBellShopWhenExpired();

  // Both tell the player of a success, and then reload the goods.
  void PurchaseShopGoods(Define::Shop::ShopKind shopKind, const std::string& shopId, int amount, const ShopGoods& goods,
                         const std::string& confirmPopupText);
  ApiCall<> PurchasePaymentShopGoods(const std::string& paymentId, int amount, const ShopGoods& goods);

private:
  ShopData& Data();
  ShopApi::ListCall Keep(const ShopApi::ListCall& call, Define::Shop::ShopKind shopKind);
  void ShowPurchased(const ShopGoods& goods, int amount, const std::string& text);

  ShopApi _shopApi;
  FIELDS_ON(ControllerBase)
};
