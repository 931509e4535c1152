/*
 * Sells a product through the store, has the server check and credit it, and confirms it to the
 * store last. The store reports through the listener methods, which only note the outcome in
 * members; Initialize and BuyProduct watch these each frame and carry on from there. Both paths
 * meet in DonePurchaseWithReceipt. After a purchase the caller starts Credit, while the replay at
 * Initialize does so itself.
 */
#include "game/shop/payment/Purchase.h"

#include <algorithm>

#include "engine/files/Config.h"
#include "engine/files/Json.h"
#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Shops.h"

namespace {

struct PurchaseReceipt {
  std::string Payload;
  FIELDS(Payload)
};

struct GooglePurchasePayload {
  std::string json, signature;
  FIELDS(json, signature)
};

// Of "{world}:{player}", since each world has players of the same numbers. Not everybody names one.
std::string WorldOf(const std::string& accountId) {
  size_t colon = accountId.find(':');
  // "2:815" gives "2"; an id without a colon gives an empty world.
  return colon == accountId.npos ? "" : accountId.substr(0, colon);
}

// Delivers the error inside the stream, so callers handle it like a failed server call. It keeps
// its exact type, which the Catch in Replay matches.
template <class T>
engine::Stream<T> Failing(Purchase::PurchaseException error) {
  return engine::Create<T>([error](const auto& observer) { observer->Fail(std::make_exception_ptr(error)); });
}

// Waits for all the streams and does not stop at the first true, so each credit among them can
// finish.
engine::Stream<bool> AnyOf(const std::vector<engine::Stream<bool>>& streams) {
  return engine::WhenAll(streams).Select(
      [](const std::vector<bool>& values) { return std::find(values.begin(), values.end(), true) != values.end(); });
}

}  // namespace

Purchase::PurchaseException::PurchaseException(ErrorCodeEnum code)
    : std::runtime_error("purchase error " + std::to_string(static_cast<int>(code))), ErrorCode(code) {}

Purchase::PurchaseException::PurchaseException(engine::PurchaseFailureReason reason)
    : std::runtime_error(engine::NameOf(reason)), PurchaseFailureReason(reason) {}

Purchase::PurchaseException::PurchaseException(engine::InitializationFailureReason reason)
    : std::runtime_error("purchase initialize error"), InitializationFailureReason(reason) {}

// Each constructor fills just one of the three optionals. An empty one never equals a value, so
// errors of the other two kinds answer false.
bool Purchase::PurchaseException::IsNoProductsAvailable() const {
  return InitializationFailureReason == engine::InitializationFailureReason::NoProductsAvailable;
}

// MobilePurchaseManager calls this once at its creation, before it reports ready.
void Purchase::Initialization() { engine::Store::SetPublicKey(engine::Config::Text(engine::Store::PublicKeySetting)); }

engine::Stream<bool> Purchase::Initialize(const std::vector<std::string>& productIds) {
  for (const std::string& id : productIds) engine::Store::AddProduct(id);
  // All that the listener methods write is reset before the store starts, or an old result would
  // end the wait below at once.
  _initialized = false;
  _initializeError.reset();
  _notPurchaseReceipts.clear();
  // From here until the next BuyProduct, receipts that the store delivers are gathered for the
  // replay.
  _purchaseOnInitialize = true;
  engine::Store::Initialize(*this);
  // By the frame's streams the store has also delivered what it still holds.
  return engine::UpdateOf(_owner).Where([this] { return _initialized || _initializeError; }).First().Then([this] {
    if (_initializeError) return Failing<bool>(PurchaseException(*_initializeError));
    // The exchange takes the receipts out of the member, so they are not replayed twice.
    return DonePurchaseWithReceipts(std::exchange(_notPurchaseReceipts, {}));
  });
}

void Purchase::OnInitializeFailed(engine::InitializationFailureReason reason) {
  LogUtility::LogError("Purchase.OnInitializeFailed: " + std::string(engine::NameOf(reason)));
  _initializeError = reason;
}

Purchase::Processing Purchase::ProcessPurchase(const engine::StoreProduct& product) {
  // Both may have it, since it is credited once: the store may have been initialised anew while one buys.
  if (product.Id == _currentProductId) _purchasedReceipt = product.Receipt;
  if (_purchaseOnInitialize) _notPurchaseReceipts.push_back(product.Receipt);
  // Pending leaves the purchase open in the store. It is settled later by FinishPurchase, or by
  // RejectPending for an invalid receipt.
  return Processing::Pending;
}

void Purchase::OnPurchaseFailed(const std::string& productId, engine::PurchaseFailureReason reason) {
  // A failure of another product must not end the purchase that is being waited for.
  if (productId == _currentProductId) _purchaseFailureReason = reason;
}

bool Purchase::IsHere(const std::string& accountId) {
  std::string world = WorldOf(accountId), here = WorldOf(Common::PlayerPrefs().PlatformUserId());
  // With "2:77" playing here, "2:815" belongs here and "3:77" does not. If either id names no
  // world, the purchase is taken as belonging here.
  return world.empty() || here.empty() || world == here;
}

engine::Stream<BuyProductResult> Purchase::BuyProduct(const std::string& productId) {
  if (!_initialized) {
    return Failing<BuyProductResult>(PurchaseException(engine::PurchaseFailureReason::PurchasingUnavailable));
  }
  _purchaseOnInitialize = false;
  // The product and the cleared outcome have to be in place before Buy: the listener compares ids
  // with this one, and a leftover outcome would conclude the new purchase immediately.
  _currentProductId = productId;
  _purchasedReceipt.reset();
  _purchaseFailureReason.reset();
  engine::Store::Buy(productId, Common::PlayerPrefs().PlatformUserId());
  auto hasOutcome = [this] { return _purchasedReceipt || _purchaseFailureReason; };
  return engine::UpdateOf(_owner).Where(hasOutcome).First().Then([this] { return Conclude(); });
}

engine::Stream<BuyProductResult> Purchase::Conclude() {
  // It is paid and only waits for its credit: who buys it again gets that one.
  if (_purchaseFailureReason == engine::PurchaseFailureReason::DuplicateTransaction) {
    // Cleared so that the checks below treat the purchase as a success with the receipt found in
    // the store.
    _purchaseFailureReason.reset();
    _purchasedReceipt = engine::Store::Find(_currentProductId)->Receipt;
  }
  if (_purchaseFailureReason == engine::PurchaseFailureReason::UserCancelled) {
    // A cancel is a normal result and not an error, so it comes before the general failure.
    return engine::Just(BuyProductResult{.isCancel = true});
  }
  if (_purchaseFailureReason) return Failing<BuyProductResult>(PurchaseException(*_purchaseFailureReason));
  return DonePurchaseWithReceipt(*_purchasedReceipt).Select([](const Receipts& list) {
    return BuyProductResult{list};
  });
}

engine::Stream<Purchase::Receipts> Purchase::DonePurchaseWithReceipt(const std::string& receipt) {
  auto [data, signature] = GetReceiptDataFromGoogle(receipt);
  // This is how GetReceiptDataFromGoogle reports an unreadable receipt. Nothing is sent to the
  // server then, and the purchase stays pending.
  if (data.empty() && signature.empty()) {
    PurchaseException error(PurchaseException::ErrorCodeEnum::ReceptParseError);
    LogUtility::LogError(error.what());
    return Failing<Receipts>(error);
  }
  // The others must not come back for ever.
  auto dropSettled = [](const Receipts& list) {
    // Three cases: an invalid receipt is rejected, one with nothing to credit is confirmed, and
    // one that needs credit stays pending until Credit has its answer.
    for (auto& entry : list->ReceiptList) {
      if (entry->VerifyReceiptStatusKind == CorvaneServer::PaymentVerifyReceiptStatusKind::INVALID_RECEIPT) {
        engine::Store::RejectPending(entry->ProductId);
      } else if (!NeedsCredit(*entry)) {
        FinishPurchase(entry->ProductId);
      }
    }
  };
  return _paymentApi.VerifyReceipt({data, signature}).OnAnswer(_owner, dropSettled).AsStream();
}

// DonePurchaseWithReceipt settles what this turns down and Replay credits what it accepts. A
// change here moves receipts between the two.
bool Purchase::NeedsCredit(const CorvaneServer::PaymentVerifyReceiptResponse& receipt) {
  return receipt.VerifyReceiptStatusKind != CorvaneServer::PaymentVerifyReceiptStatusKind::INVALID_RECEIPT &&
         !receipt.PaymentId.empty();
}

ApiCall<> Purchase::Credit(const CorvaneServer::PaymentExecuteRequest& request) {
  // The id is copied, since the request may be gone when the answer comes. ItemId must be the
  // store's product id, because the confirmation uses it.
  return _shopApi.PurchasePaymentShopGoods(request).OnAnswer(_owner, [id = request.ItemId] { FinishPurchase(id); });
}

engine::Stream<bool> Purchase::DonePurchaseWithReceipts(const std::vector<std::string>& receipts) {
  std::vector<engine::Stream<bool>> replays;
  for (const std::string& receipt : receipts) replays.push_back(Replay(receipt));
  return AnyOf(replays);
}

engine::Stream<bool> Purchase::Replay(const std::string& receipt) {
  auto creditAll = [this](const Receipts& list) {
    std::vector<engine::Stream<bool>> credits;
    for (auto& entry : list->ReceiptList) {
      if (!NeedsCredit(*entry)) continue;
      // The outcome is not looked at: true means that there was something to credit, not that the
      // credit succeeded.
      credits.push_back(Credit({entry->ProductId, entry->PaymentId, 1}).Try().Select([entry](const auto&) {
        LogUtility::Log("receipt restore : " + entry->PaymentId);
        return true;
      }));
    }
    return AnyOf(credits);
  };
  // An unreadable receipt or an abandoned call yields false here, so that one receipt does not
  // fail the whole replay. Other exceptions pass through.
  auto giveUp = [](const auto&) { return engine::Just(false); };
  return DonePurchaseWithReceipt(receipt).Then(creditAll).Catch<PurchaseException>(giveUp).Catch<engine::Abandoned>(
      giveUp);
}

std::pair<std::string, std::string> Purchase::GetReceiptDataFromGoogle(const std::string& receipt) {
  try {
    // The receipt is JSON within JSON: the outer Payload is a text that is parsed again for json
    // and signature.
    auto payload = engine::Json::Read<GooglePurchasePayload>(engine::Json::Read<PurchaseReceipt>(receipt).Payload);
    return {payload.json, payload.signature};
  } catch (const engine::ParseError& error) {
    LogUtility::LogError(error.what());
    return {};
  }
}

// Here the Payload is returned as it stands, without a second parse. A ParseError goes on to the
// caller.
std::string Purchase::GetReceiptFromApple(const std::string& receipt) {
  return engine::Json::Read<PurchaseReceipt>(receipt).Payload;
}

void Purchase::FinishPurchase(const std::string& productId) {
  // A product that the store does not know is logged and nothing is confirmed.
  if (!engine::Store::Find(productId)) return LogUtility::LogError("Confirm error: product " + productId + " is null!");
  engine::Store::ConfirmPending(productId);
}

int64_t Purchase::GetStorePrice(const std::string& productId) {
  // The cast drops any fraction of the price.
  return static_cast<int64_t>(engine::Store::Find(productId).value_or(engine::StoreProduct()).Price);
}

bool Purchase::HasUnconfirmedPurchase() const {
  // A product that carries a receipt counts as unconfirmed, whichever world it was bought in.
  return std::ranges::any_of(engine::Store::Products(), [](auto& product) { return !product.Receipt.empty(); });
}

bool Purchase::WaitsInOtherWorld(const std::string& productId) {
  // An unknown product answers with the flag of a default StoreProduct.
  return engine::Store::Find(productId).value_or(engine::StoreProduct()).WaitsElsewhere;
}
