#pragma once
#include <stdexcept>

#include "engine/services/Store.h"
#include "game/shop/ShopApi.h"
#include "game/shop/payment/PaymentApi.h"

struct BuyProductResult {
  engine::Rec<CorvaneServer::PaymentVerifyReceiptListResponse> VerifyReceiptList;  // absent after a cancel
  bool isCancel = false;
};

// A purchase goes: the store sells, the server checks the receipt, the server credits it, the store is told. Until
// that last step the store delivers it again at each Initialize, and the server credits no payment twice: so it may be
// interrupted anywhere. The order names the account that pays, which gets the goods whoever plays here by then.
//
// The streams speak once. They fail with a PurchaseException, or like the call to the server that has failed.
class Purchase : public engine::StoreListener {
public:
  using Receipts = engine::Rec<CorvaneServer::PaymentVerifyReceiptListResponse>;

  class PurchaseException : public std::runtime_error {
  public:
    enum class ErrorCodeEnum { ReceptParseError = 101, AlreadyPurchasedError = 102, InitializeTimeoutError = 103 };

    explicit PurchaseException(ErrorCodeEnum code);
    explicit PurchaseException(engine::PurchaseFailureReason reason);
    explicit PurchaseException(engine::InitializationFailureReason reason);
    bool IsNoProductsAvailable() const;

    std::optional<ErrorCodeEnum> ErrorCode;
    std::optional<engine::InitializationFailureReason> InitializationFailureReason;
    std::optional<engine::PurchaseFailureReason> PurchaseFailureReason;
  };

  // Its subscriptions end with the owner, which must not outlive it.
  explicit Purchase(engine::Component& owner) : _owner(owner) {}
  void Initialization();

  // Registers the products and credits what is unconfirmed. True when there was something to credit.
  engine::Stream<bool> Initialize(const std::vector<std::string>& productIds);
  // As far as the server's check; the caller has each entry credited.
  engine::Stream<BuyProductResult> BuyProduct(const std::string& productId);
  // Confirms the purchase to the store when the server has answered.
  ApiCall<> Credit(const CorvaneServer::PaymentExecuteRequest& request);
  bool HasUnconfirmedPurchase() const;
  // One of another world: it is credited there, and keeps nobody from buying the same here.
  static bool WaitsInOtherWorld(const std::string& productId);

  engine::Stream<Receipts> DonePurchaseWithReceipt(const std::string& receipt);
  // Not for a forged receipt, nor for that of another player on this device, whom the server has credited by itself.
  static bool NeedsCredit(const CorvaneServer::PaymentVerifyReceiptResponse& receipt);
  // The replay. One that fails counts as done.
  engine::Stream<bool> DonePurchaseWithReceipts(const std::vector<std::string>& receipts);
  // The purchase data and their signature; both empty when it cannot be read.
  static std::pair<std::string, std::string> GetReceiptDataFromGoogle(const std::string& receipt);
  static std::string GetReceiptFromApple(const std::string& receipt);
  static void FinishPurchase(const std::string& productId);
  // 0 for an unknown product.
  static int64_t GetStorePrice(const std::string& productId);
  static bool IsStoreProductExists() { return !engine::Store::Products().empty(); }

  void OnInitializeFailed(engine::InitializationFailureReason reason) override;
  Processing ProcessPurchase(const engine::StoreProduct& product) override;
  void OnPurchaseFailed(const std::string& productId, engine::PurchaseFailureReason reason) override;
  void OnInitialized() override { _initialized = true; }
  bool IsHere(const std::string& accountId) override;

private:
  engine::Stream<BuyProductResult> Conclude();
  engine::Stream<bool> Replay(const std::string& receipt);

  engine::Component& _owner;
  PaymentApi _paymentApi;
  ShopApi _shopApi;
  bool _initialized = false;
  std::optional<engine::InitializationFailureReason> _initializeError;
  bool _purchaseOnInitialize = false;  // what the store delivers is to be replayed
  std::vector<std::string> _notPurchaseReceipts;
  // Of the purchase that was started last.
  std::string _currentProductId;
  std::optional<std::string> _purchasedReceipt;
  std::optional<engine::PurchaseFailureReason> _purchaseFailureReason;
};
