/*
 * Works out price, lock and button state anew at each call, so nothing here goes stale when the
 * player's holdings change.
 */
#include "game/shop/goods/ShopGoodsCellData.h"

#include "game/core/define/Mouko.h"
#include "game/net/records/Shops.h"
#include "game/shop/consume/Currency.h"

ShopPrice ShopGoodsCellData::Price() const {
  // Only the first of several prices counts.
  return Data->ConsumeMoukoList.empty() ? Data->ItemSlot->UnlockConsumeMouko : Data->ConsumeMoukoList.front();
}

bool ShopGoodsCellData::IsLocked() const { return !Data->ItemSlot->SlotId.empty() && !Data->ItemSlot->IsUnlocked; }

bool ShopGoodsCellData::IsSoldForMoney() const { return Price()->ConsumeMoukoKind == Define::Mouko::Kind::Money; }

PurchaseButtonState ShopGoodsCellData::State() const {
  if (Data->IsSoldOut) return PurchaseButtonState::SoldOut;
  // Money is not held in the game, so such goods are never NotEnough.
  return IsSoldForMoney() || Currency::CanPay(*Price()) ? PurchaseButtonState::Enabled : PurchaseButtonState::NotEnough;
}
