#pragma once
#include <string>

#include "engine/reflect/Enum.h"

namespace CorvaneServer {
enum class ShopGoodsResetKind;
}

namespace Define::Shop {

enum class ShopKind { Bell = 1, Point, Jewel, Sabbath, CharacterMedal, Event, Team, Seal, SelectTicket, StartDash };
ENUM_NAMES(ShopKind, Bell, Point, Jewel, Sabbath, CharacterMedal, Event, Team, Seal, SelectTicket, StartDash)

inline constexpr int MaxBuyCount = 10;
inline constexpr const char* BellShopExpiredText = "商品内容が更新されました。";
inline constexpr const char* TimeUpText = "すでに期間が終了しています。";
inline constexpr float TimeUpDelayTime = 1;  // seconds from a shop's end to the reaction
inline constexpr const char* MonetaryUnit = "円";

// The point shop sells jewels.
namespace Kind {
inline constexpr const char* PointShopKind = "2";
}  // namespace Kind

namespace Id {
inline constexpr const char* PointShopId = "2_1";
}  // namespace Id

namespace TransitionCode {
inline constexpr const char* PointShop = "shop/2/2_1";
}  // namespace TransitionCode

// Why no more of the goods can be bought.
std::string GetLimitAlertMessage(CorvaneServer::ShopGoodsResetKind kind);

}  // namespace Define::Shop
