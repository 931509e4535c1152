/*
 * Turns the reset period of a purchase limit into a message from the shop text table.
 */
#include "game/core/define/Shop.h"

#include "game/core/TextManager.h"
#include "game/core/define/Name.h"
#include "game/core/define/Text.h"
#include "game/net/records/Shops.h"

namespace Define::Shop {

std::string GetLimitAlertMessage(CorvaneServer::ShopGoodsResetKind kind) {
  using CorvaneServer::ShopGoodsResetKind;
  // Whatever is not Day, Week or Month gets the buy-up text, a newly added kind included.
  const char* key = kind == ShopGoodsResetKind::Day     ? TextKey::BuyLimitByDay
                    : kind == ShopGoodsResetKind::Week  ? TextKey::BuyLimitByWeek
                    : kind == ShopGoodsResetKind::Month ? TextKey::BuyLimitByMonth
                                                        : TextKey::BuyLimitByBuyUp;
  // A text that isn't found becomes an empty message.
  return TextManager::Get(Name::Master::ShopText, key).value_or("");
}

}  // namespace Define::Shop
