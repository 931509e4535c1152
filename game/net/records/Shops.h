/*
 * Describes the data for paying with real money and for browsing and buying in the shops. On the
 * shop side ShopFirstScreenResponse lists the entries, ShopGetShopGoodsListRequest picks one by
 * ShopKind and ShopId, and the answer holds the goods with their prices, limits and slots.
 * Purchase, slot unlock and goods update send the same ShopKind and ShopId again, since no request
 * refers to an earlier one. Records refer to each other through Rec and may therefore be used
 * above their definition. FIELDS repeats the members in order, so a new member goes into both
 * places.
 */
#pragma once
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

// Counts from 1, so the 0 of a value that nobody has set matches none of the names.
enum class PaymentAgeRangeKind { UNDER_15 = 1, BETWEEN_16_AND_19 = 2, OVER_20 = 3 };
// The enumerators are written out a second time here; a new one has to join both lists.
ENUM_NAMES(PaymentAgeRangeKind, UNDER_15, BETWEEN_16_AND_19, OVER_20)

enum class PaymentVerifyReceiptStatusKind { VALID_RECEIPT = 0, INVALID_RECEIPT = 1, PURCHASED_RECEIPT = 2 };
ENUM_NAMES(PaymentVerifyReceiptStatusKind, VALID_RECEIPT, INVALID_RECEIPT, PURCHASED_RECEIPT)

enum class ShopGoodsUiKind { Button1 = 1, Button2 = 2 };
ENUM_NAMES(ShopGoodsUiKind, Button1, Button2)

enum class ShopGoodsResetKind { NoLimit = 0, Day = 1, Week = 2, Month = 3, BuyUp = 4 };
// NoLimit is 0 and thus what a new ShopGoodsResponse starts with.
ENUM_NAMES(ShopGoodsResetKind, NoLimit, Day, Week, Month, BuyUp)

struct PaymentApiResponse {
  std::string ItemId;
  std::string ItemName;
  // The record holds no total: 3 units at 120 have to be multiplied to 360 by the reader.
  int UnitPrice = 0;
  int Quantity = 0;
  std::string ImageUrl;
  std::string Description;
  FIELDS(ItemId, ItemName, UnitPrice, Quantity, ImageUrl, Description)
};

// Sends a price but no item, unlike PaymentCheckPaymentAlertRequest, which names the item and the
// amount too.
struct PaymentCanUsePaymentRequest {
  int GoodsPrice = 0;
  FIELDS(GoodsPrice)
};

struct PaymentCanUsePaymentResponse {
  // Starts as false, so a record that was never filled does not permit a payment.
  bool CanUsePayment = false;
  PaymentAgeRangeKind AgeRangeKind{};
  int MonthlyLimitPrice = 0;
  FIELDS(CanUsePayment, AgeRangeKind, MonthlyLimitPrice)
};

struct PaymentCheckPaymentAlertRequest {
  int Price = 0;
  std::string ItemId;
  int Amount = 0;
  FIELDS(Price, ItemId, Amount)
};

// Two independent flags: an alert with CanBuy set can be told apart from an alert that ends the
// purchase.
struct PaymentCheckPaymentAlertResponse {
  bool IsAlerted = false;
  bool CanBuy = false;
  FIELDS(IsAlerted, CanBuy)
};

// Body of every action that spends paid currency: "Gacha/ExecutePaymentGacha",
// "Sabbath/UpdatePaymentOpponentList", "Shop/PurchasePaymentShopGoods".
struct PaymentExecuteRequest {
  // Names an item and a payment but no shop, unlike ShopPurchaseShopGoodsRequest with its
  // ShopKind, ShopId and ShopGoodsId.
  std::string ItemId;
  std::string PaymentId;
  int Quantity = 0;
  FIELDS(ItemId, PaymentId, Quantity)
};

// Tells only whether a date is registered, not which one.
struct PaymentHasRegisteredDayOfBirthResponse {
  bool HasRegistered = false;
  FIELDS(HasRegistered)
};

// Carries no day. The zeros are not a valid month, so both members have to be set before sending.
struct PaymentRegisterDayOfBirthRequest {
  int Year = 0;
  int Month = 0;
  FIELDS(Year, Month)
};

// Answers "Payment/VerifyReceipt".
struct PaymentVerifyReceiptListResponse {
  // Each element has its own status, so one list can mix accepted and refused receipts.
  std::vector<Rec<PaymentVerifyReceiptResponse>> ReceiptList;
  FIELDS(ReceiptList)
};

// Carries one receipt, although the answer is a list.
struct PaymentVerifyReceiptRequest {
  std::string Receipt;
  std::string Signature;
  FIELDS(Receipt, Signature)
};

struct PaymentVerifyReceiptResponse {
  std::string PaymentId;
  std::string ProductId;
  // Needs three branches in a reader: PURCHASED_RECEIPT is kept apart from INVALID_RECEIPT.
  PaymentVerifyReceiptStatusKind VerifyReceiptStatusKind{};
  FIELDS(PaymentId, ProductId, VerifyReceiptStatusKind)
};

struct ShopBellShopInfoResponse {
  std::string NextUpdateTime;
  // The same record type as the price of goods and of a slot, so one piece of code can show all
  // three.
  Rec<ShopConsumeMoukoListItemResponse> UpdateConsumeMouko;
  std::string BadgeText;
  FIELDS(NextUpdateTime, UpdateConsumeMouko, BadgeText)
};

struct ShopConsumeMoukoListItemResponse {
  std::string ConsumeMoukoKind;
  std::string ConsumeMoukoId;
  int ConsumeMoukoAmount = 0;
  // The amount before the discount: 100 here beside a ConsumeMoukoAmount of 80 means 20 off.
  int UndiscountedConsumeMoukoAmount = 0;
  std::string ConsumeIconAssetName;
  FIELDS(ConsumeMoukoKind, ConsumeMoukoId, ConsumeMoukoAmount, UndiscountedConsumeMoukoAmount, ConsumeIconAssetName)
};

struct ShopFirstScreenInformationResponse {
  int ShopKind = 0;
  // The 0 it starts with is neither of the two.
  int ListKind = 0;  // 1 regular button, 2 banner
  std::string BannerAssetName;
  Rec<CommonButtonResponse> Button;
  std::string EndDateTime;
  FIELDS(ShopKind, ListKind, BannerAssetName, Button, EndDateTime)
};

// Answers "Shop".
struct ShopFirstScreenResponse {
  // Buttons and banners share this list; ListKind tells them apart.
  std::vector<Rec<ShopFirstScreenInformationResponse>> ShopInformationList;
  FIELDS(ShopInformationList)
};

struct ShopGetShopGoodsListRequest {
  int ShopKind = 0;
  std::string ShopId;
  FIELDS(ShopKind, ShopId)
};

// Everything that one shop page shows. The times are text and have to be parsed before they can be
// compared with a clock.
struct ShopGetShopGoodsListResponse {
  std::string ShopTitle;
  std::vector<Rec<ShopGoodsResponse>> ShopGoodsList;
  std::string EndDateTime;
  std::string StartDashShopEndDateTime;
  Rec<ShopBellShopInfoResponse> BellShopInfo;
  std::string Caution;
  std::vector<Rec<GachaOwnItemExtResponse>> OwnItemExtResponseList;
  std::vector<Rec<ShopGuidelinesButtonResponse>> GuidelinesButtonList;
  FIELDS(ShopTitle, ShopGoodsList, EndDateTime, StartDashShopEndDateTime, BellShopInfo, Caution, OwnItemExtResponseList,
         GuidelinesButtonList)
};

struct ShopGoodsResponse {
  // Goes back in ShopPurchaseShopGoodsRequest to name the goods bought.
  std::string ShopGoodsId;
  std::string GoodsAssetName;
  std::string GoodsName;
  int GoodsAmount = 0;  // 0: the amount of DisplayMouko is shown
  // The type is qualified because the member has the same name. The 0 that it starts with is
  // neither Button1 nor Button2.
  CorvaneServer::ShopGoodsUiKind ShopGoodsUiKind{};
  ShopGoodsResetKind ShopResetKind{};
  std::vector<Rec<ShopConsumeMoukoListItemResponse>> ConsumeMoukoList;
  std::vector<Rec<CommonItemResponse>> ItemList;
  Rec<PaymentApiResponse> PaymentApiParameter;
  Rec<CommonItemResponse> DisplayMouko;
  int LimitCount = 0;  // purchases in each period of ShopResetKind
  // What remains of LimitCount: a limit of 5 with 2 purchases made leaves 3.
  int LeftLimitCount = 0;
  std::string CatchphraseText;
  std::string DiscountText;
  // Sent as a flag of its own, so a reader does not have to derive it from LeftLimitCount.
  bool IsSoldOut = false;
  std::string SoldOutText;
  bool IsAppeal = false;
  std::string Description;
  Rec<ShopItemSlotResponse> ItemSlot;
  // An empty RuneId in it means that there is no rune to show.
  Rec<RuneUserRuneResponse> RuneDetail;
  FIELDS(ShopGoodsId, GoodsAssetName, GoodsName, GoodsAmount, ShopGoodsUiKind, ShopResetKind, ConsumeMoukoList,
         ItemList, PaymentApiParameter, DisplayMouko, LimitCount, LeftLimitCount, CatchphraseText, DiscountText,
         IsSoldOut, SoldOutText, IsAppeal, Description, ItemSlot, RuneDetail)
};

struct ShopGuidelinesButtonResponse {
  std::string ButtonName;
  std::string HeaderTitle;
  std::string Description;
  FIELDS(ButtonName, HeaderTitle, Description)
};

// SlotId is what ShopUnlockSlotRequest sends back; the price matters only while IsUnlocked is
// false.
struct ShopItemSlotResponse {
  std::string SlotId;
  bool IsUnlocked = false;
  Rec<ShopConsumeMoukoListItemResponse> UnlockConsumeMouko;
  FIELDS(SlotId, IsUnlocked, UnlockConsumeMouko)
};

struct ShopPurchaseShopGoodsRequest {
  int ShopKind = 0;
  std::string ShopId;
  std::string ShopGoodsId;
  // Starts at 0, so the caller has to set how many to buy.
  int Amount = 0;
  FIELDS(ShopKind, ShopId, ShopGoodsId, Amount)
};

struct ShopUnlockSlotRequest {
  int ShopKind = 0;
  std::string ShopId;
  std::string SlotId;
  FIELDS(ShopKind, ShopId, SlotId)
};

// Names no goods and no slot: the request is for the shop as a whole.
struct ShopUpdateShopGoodsRequest {
  int ShopKind = 0;
  std::string ShopId;
  FIELDS(ShopKind, ShopId)
};

}  // namespace CorvaneServer

// Each line here has its RECORD partner in Shops.cpp. They follow the closed namespace, hence the
// qualified names.
EXTERN_RECORD(CorvaneServer::PaymentApiResponse);
EXTERN_RECORD(CorvaneServer::PaymentCanUsePaymentRequest);
EXTERN_RECORD(CorvaneServer::PaymentCanUsePaymentResponse);
EXTERN_RECORD(CorvaneServer::PaymentCheckPaymentAlertRequest);
EXTERN_RECORD(CorvaneServer::PaymentCheckPaymentAlertResponse);
EXTERN_RECORD(CorvaneServer::PaymentExecuteRequest);
EXTERN_RECORD(CorvaneServer::PaymentHasRegisteredDayOfBirthResponse);
EXTERN_RECORD(CorvaneServer::PaymentRegisterDayOfBirthRequest);
EXTERN_RECORD(CorvaneServer::PaymentVerifyReceiptListResponse);
EXTERN_RECORD(CorvaneServer::PaymentVerifyReceiptRequest);
EXTERN_RECORD(CorvaneServer::PaymentVerifyReceiptResponse);
EXTERN_RECORD(CorvaneServer::ShopBellShopInfoResponse);
EXTERN_RECORD(CorvaneServer::ShopConsumeMoukoListItemResponse);
EXTERN_RECORD(CorvaneServer::ShopFirstScreenInformationResponse);
EXTERN_RECORD(CorvaneServer::ShopFirstScreenResponse);
EXTERN_RECORD(CorvaneServer::ShopGetShopGoodsListRequest);
EXTERN_RECORD(CorvaneServer::ShopGetShopGoodsListResponse);
EXTERN_RECORD(CorvaneServer::ShopGoodsResponse);
EXTERN_RECORD(CorvaneServer::ShopGuidelinesButtonResponse);
EXTERN_RECORD(CorvaneServer::ShopItemSlotResponse);
EXTERN_RECORD(CorvaneServer::ShopPurchaseShopGoodsRequest);
EXTERN_RECORD(CorvaneServer::ShopUnlockSlotRequest);
EXTERN_RECORD(CorvaneServer::ShopUpdateShopGoodsRequest);
