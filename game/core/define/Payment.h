#pragma once
#include <string_view>

#include "game/net/records/fwd.h"

namespace Define::Payment {

// What a price takes: paid jewels only, or free ones too.
inline constexpr const char* PaymentJewelMoukoId = "1";
inline constexpr const char* FreeAndPaymentJewelMoukoId = "2";

// A list renewed before its time. {0} jewels.
inline constexpr const char* ListUpdateOfferFormat = "ジュエルを{0}個消費してリストを更新できます。\n更新しますか?";
inline constexpr const char* ListUpdateQuestion = "更新しますか?";

// What the birthday input accepts.
inline constexpr int MinBirthdayYearValue = 1900;
inline constexpr int MinBirthdayMonthValue = 1;
inline constexpr int MaxBirthdayMonthValue = 12;
// {0} year, {1} month.
inline constexpr const char* BirthdayConfirmTextFormat =
    "誕生年月を以下の設定で確定します。よろしいですか？\n{0} 年 {1} 月 生まれ\n"
    "<color=red>※誕生年月は、一度設定すると変更することはできません。</color>";

// The jewels of the user that may pay such a price.
int GetUserJewel(std::string_view consumeMoukoId, const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel);
const char* GetUserJewelIcon(std::string_view consumeMoukoId);

}  // namespace Define::Payment
