#pragma once
#include "game/shop/fwd.h"

enum class PurchaseButtonState { Enabled, SoldOut, NotEnough };

// Goods as one of the shops offers them.
struct ShopGoodsCellData {
  ShopGoods Data;
  Define::Shop::ShopKind ShopKind{};

  // Of a locked slot, what opens it.
  ShopPrice Price() const;
  bool IsLocked() const;
  bool IsSoldForMoney() const;
  // By what the player holds just now.
  PurchaseButtonState State() const;
};
