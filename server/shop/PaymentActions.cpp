// Goods for money: the checks before the store sells them, and the credit of its receipt.
#include <algorithm>
#include <climits>
#include <utility>

#include "engine/files/Config.h"
#include "engine/files/Sha256.h"
#include "engine/files/Signature.h"
#include "engine/math/Random.h"
#include "engine/services/Store.h"
#include "game/core/define/Api.h"
#include "game/core/define/Payment.h"
#include "game/net/records/Account.h"
#include "game/net/records/Login.h"
#include "server/account/Login.h"
#include "server/account/Settings.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/World.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Players.h"
#include "server/shop/Shops.h"

namespace server {

namespace {

constexpr const char* YenCounter = "yen";
constexpr int AlertedYen = 100000;

struct AgeBand {
  PaymentAgeRangeKind Kind;
  int OldestAge;
  int MonthlyYen;  // 0: no limit
};
constexpr AgeBand AgeBands[] = {{PaymentAgeRangeKind::UNDER_15, 15, 5500},
                                {PaymentAgeRangeKind::BETWEEN_16_AND_19, 19, 11000},
                                {PaymentAgeRangeKind::OVER_20, INT_MAX, 0}};

struct PayerBirth {
  int Year = 0, Month = 0;

  int64_t MonthsAt(engine::DateTime now) const { return (int64_t{now.Year()} - Year) * 12 + now.Month() - Month; }
  FIELDS(Year, Month)
};

// By the id of the store's order, which is the payment's id.
struct StorePayment {
  std::string UserId, ProductId;
  engine::DateTime Time;  // of the purchase: its month may be over when it is credited
  bool IsCredited = false;
  FIELDS(UserId, ProductId, Time, IsCredited)
};

int64_t MonthsSpending(Call& call) { return CountOf(call, YenCounter, Period::Month); }

bool IsProduct(Call& call, const std::string& id) {
  const ShopGoodsRow* goods = call.Catalogue.Find<ShopGoodsRow>(id);
  return goods && goods->IsForMoney();
}

const ShopGoodsRow& ProductOf(Call& call, const std::string& id) {
  Require(IsProduct(call, id), "those goods are no product of the store");
  return call.Catalogue.Get<ShopGoodsRow>(id);
}

PaymentHasRegisteredDayOfBirthResponse HasRegisteredBirth(Call& call) { return {call.Mine<PayerBirth>().Year != 0}; }

void RegisterBirth(Call& call, const PaymentRegisterDayOfBirthRequest& request) {
  namespace Bounds = Define::Payment;
  Require(!HasRegisteredBirth(call).HasRegistered, "the birthday is set once");
  PayerBirth birth{request.Year, request.Month};
  Require(birth.Year >= Bounds::MinBirthdayYearValue && birth.Month >= Bounds::MinBirthdayMonthValue &&
              birth.Month <= Bounds::MaxBirthdayMonthValue && birth.MonthsAt(call.Now) >= 0,
          "no such birthday");
  call.Edit<PayerBirth>() = birth;
}

PaymentCanUsePaymentResponse CheckMonthlyLimit(Call& call, const PaymentCanUsePaymentRequest& request) {
  Require(HasRegisteredBirth(call).HasRegistered, "there is no birthday");
  Require(request.GoodsPrice >= 0, "no such price");
  int64_t age = call.Mine<PayerBirth>().MonthsAt(call.Now) / 12;
  const AgeBand& band = *std::ranges::find_if(AgeBands, [&](const AgeBand& one) { return age <= one.OldestAge; });
  bool fits = band.MonthlyYen == 0 || MonthsSpending(call) + request.GoodsPrice <= band.MonthlyYen;
  return {fits, band.Kind, band.MonthlyYen};
}

PaymentCheckPaymentAlertResponse CheckSpending(Call& call, const PaymentCheckPaymentAlertRequest& request) {
  const ShopGoodsRow& goods = ProductOf(call, request.ItemId);
  Require(request.Price == goods.Price.Amount && request.Amount >= 1, "that is not the price");
  int64_t spending = MonthsSpending(call) + int64_t{request.Price} * request.Amount;
  bool runs = call.Catalogue.Get<ShopRow>(goods.Shop).RunsFor(call) && goods.IsOffered(call);
  return {.IsAlerted = spending > AlertedYen && SettingsOf(call).PaymentAlertOn,
          .CanBuy = runs && request.Amount <= goods.LeftFor(call)};
}

engine::StoreOrder OrderIn(const std::string& receipt) {
  try {
    return engine::Json::Read<engine::StoreOrder>(receipt);
  } catch (const engine::ParseError&) {
    return {};
  }
}

// Whether the goods have ended or sold out meanwhile is not asked: they are paid.
void HandOverPaid(Call& call, StorePayment& payment) {
  if (std::exchange(payment.IsCredited, true)) return;
  const ShopGoodsRow& goods = ProductOf(call, payment.ProductId);
  HandOver(call, goods, 1, payment.Time);
  Count(call, YenCounter, goods.Price.Amount, payment.Time);
}

struct WorldAtStore {
  std::string Id;  // all worlds count their players from the same number, and a device may play in several
  std::vector<std::string> Keys;  // of the store: whoever loses the settings gets a new one, and has paid all the same

  bool HasSigned(const PaymentVerifyReceiptRequest& receipt) const {
    return std::ranges::any_of(Keys, [&](const std::string& key) {
      return engine::Signature::Verify(key, receipt.Receipt, receipt.Signature);
    });
  }
  FIELDS(Id, Keys)
};

// The player's name for the store: "{world}:{player}".
void NameBuyer(Call& call, MobileLoginResponse& login) {
  WorldAtStore& world = call.Store.Edit<WorldAtStore>();
  constexpr size_t idLength = 16;
  if (world.Id.empty()) world.Id = engine::Sha256(engine::Random::SecureBytes(idLength)).substr(0, idLength);
  const std::string key = engine::Config::Text(engine::Store::PublicKeySetting);
  if (std::ranges::count(world.Keys, key) == 0) world.Keys.push_back(key);
  login.platformUserId = world.Id + ":" + call.UserId();
}
const OnLogin buyerName(NameBuyer);

// Orders of an earlier version name no world.
bool IsOfAnotherWorld(Call& call, const engine::StoreOrder& order) {
  size_t colon = order.accountId.find(':');
  return colon != order.accountId.npos && order.accountId.substr(0, colon) != call.Store.Get<WorldAtStore>().Id;
}

// An order that names nobody here is that of who first shows it.
std::string PayerOf(Call& call, const engine::StoreOrder& order) {
  std::string userId = order.accountId.substr(order.accountId.find(':') + 1);
  return PlayerExists(call, userId) ? userId : call.UserId();
}

// Receipts of an earlier version bear no time.
engine::DateTime TimeOfPurchase(Call& call, const engine::StoreOrder& order) {
  return order.time == engine::DateTime::Min ? call.Now : std::min(call.World.TimeAt(order.time), call.Now);
}

// One without a payment's id needs no credit. It names its product all the same, so that the client can take it off the
// store.
PaymentVerifyReceiptResponse NotePayment(Call& call, const PaymentVerifyReceiptRequest& request,
                                         const engine::StoreOrder& order) {
  using enum PaymentVerifyReceiptStatusKind;
  if (order.orderId.empty() || !call.Store.Get<WorldAtStore>().HasSigned(request)) {
    return {"", order.productId, INVALID_RECEIPT};
  }
  StorePayment& payment = call.Store.Edit<StorePayment>(order.orderId);
  if (payment.UserId.empty()) payment = {PayerOf(call, order), order.productId};
  if (payment.Time == engine::DateTime::Min) payment.Time = TimeOfPurchase(call, order);
  if (payment.UserId != call.UserId()) {
    // They share a device, and the other one may never come back to it.
    HandOverPaid(call.For(payment.UserId), payment);
    return {"", payment.ProductId, PURCHASED_RECEIPT};
  }
  return {order.orderId, payment.ProductId, payment.IsCredited ? PURCHASED_RECEIPT : VALID_RECEIPT};
}

PaymentVerifyReceiptListResponse VerifyStoreReceipt(Call& call, const PaymentVerifyReceiptRequest& request) {
  const engine::StoreOrder order = OrderIn(request.Receipt);
  // The store keeps it until the player is there again, or until the goods are back whose row was taken out.
  if (IsOfAnotherWorld(call, order) || (!order.productId.empty() && !IsProduct(call, order.productId))) return {};
  return {{Rec<PaymentVerifyReceiptResponse>::New(NotePayment(call, request, order))}};
}

void CreditPayment(Call& call, const PaymentExecuteRequest& request) {
  const StorePayment* payment = call.Store.Find<StorePayment>(request.PaymentId);
  Require(payment && payment->UserId == call.UserId(), "no such payment");
  Require(payment->ProductId == request.ItemId && request.Quantity == 1, "that is not what was paid");
  HandOverPaid(call, call.Store.Edit<StorePayment>(request.PaymentId));
}

const ActionTable paymentActions{
    {Define::Api::PaymentAction::HasRegisteredDayOfBirth, HasRegisteredBirth},
    {Define::Api::PaymentAction::RegisterDayOfBirth, RegisterBirth},
    {Define::Api::PaymentAction::CanUsePayment, CheckMonthlyLimit},
    {Define::Api::PaymentAction::CheckPaymentAlert, CheckSpending},
    {Define::Api::PaymentAction::VerifyReceipt, VerifyStoreReceipt},
    {Define::Api::ShopAction::PurchasePaymentShopGoods, CreditPayment},
};

// {"Born": {"Year": 2016, "Month": 4}}, in place of any earlier answer.
void OrderBirth(Call& call, const PayerBirth& birth) { call.Edit<PayerBirth>() = birth; }
const ControlOrder birthOrder("Born", OrderBirth);

}  // namespace

}  // namespace server
