#pragma once
#include <optional>
#include <string>
#include <vector>

#include "engine/files/DateTime.h"
#include "engine/reflect/Fields.h"

namespace engine {

enum class InitializationFailureReason { PurchasingUnavailable, NoProductsAvailable, AppNotKnown };
ENUM_NAMES(InitializationFailureReason, PurchasingUnavailable, NoProductsAvailable, AppNotKnown)

enum class PurchaseFailureReason {
  PurchasingUnavailable,
  ExistingPurchasePending,  // the dialogue of another one is open
  ProductUnavailable,
  UserCancelled,
  PaymentDeclined,
  DuplicateTransaction  // the last purchase of that product is not confirmed
};
ENUM_NAMES(PurchaseFailureReason, PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, UserCancelled,
           PaymentDeclined, DuplicateTransaction)

// Used up when it is confirmed, and can then be bought again.
struct StoreProduct {
  std::string Id, Title;
  double Price = 0;
  // Of its unconfirmed purchase, if any: {"Payload": …}, which holds {"json": …, "signature": …} as a text. "json" is a
  // StoreOrder, signed with the store's key.
  std::string Receipt;
  // Another purchase of it is not confirmed either, but belongs to an account that StoreListener::IsHere does not know.
  bool WaitsElsewhere = false;
  FIELDS(Id, Title, Price)
};

struct StoreOrder {
  std::string orderId, productId;
  std::string accountId;  // whose purchase it is, as the app has said
  DateTime time;          // of the purchase, by the device's clock
  FIELDS(orderId, productId, accountId, time)
};

// It is called with the arrivals, never inside the call that asked. When it goes, so does an open dialogue.
class StoreListener {
public:
  enum class Processing { Complete, Pending };

  virtual ~StoreListener();
  virtual void OnInitialized() = 0;
  virtual void OnInitializeFailed(InitializationFailureReason reason) = 0;
  // A pending one is delivered again after each initialisation, until it is confirmed.
  virtual Processing ProcessPurchase(const StoreProduct& product) = 0;
  virtual void OnPurchaseFailed(const std::string& productId, PurchaseFailureReason reason) = 0;
  // Whether the purchases of that account can be settled now. All others are kept until they can, and neither come nor
  // keep anybody from buying the same.
  virtual bool IsHere(const std::string&) { return true; }
};

// A store on this device, which charges nothing. It offers what store/products.json of the streaming folder lists, asks
// with the layout "Store/dialogue", and keeps unconfirmed purchases in the data folder.
namespace Store {

inline constexpr const char* PrivateKeySetting = "Store.PrivateKey";
inline constexpr const char* PublicKeySetting = "Store.PublicKey";

// The store knows only an app that has the public half of its key.
void SetPublicKey(const std::string& key);
// From the next initialisation on. A repeat is no error.
void AddProduct(const std::string& id);
// Ends in one of the listener's first two calls; the unconfirmed purchases of the added products follow at once.
void Initialize(StoreListener& listener);

// Those that were added and are listed.
const std::vector<StoreProduct>& Products();
std::optional<StoreProduct> Find(const std::string& id);
// For that account of the app. Ends in one ProcessPurchase or OnPurchaseFailed.
void Buy(const std::string& id, const std::string& accountId);
void ConfirmPending(const std::string& id);
// The same for one whose signature is wrong. Like a receipt that cannot be read, it is put aside.
void RejectPending(const std::string& id);

// For tests and roads, until the app ends.
struct Switches {
  enum class AnswerKind { Ask, Buy, Cancel, Fail };

  bool FailsInitialization = false;
  AnswerKind Answer = AnswerKind::Ask;
  bool StopsBeforeConfirming = false;  // as if the app had ended there
};
void SetSwitches(const Switches& switches);

}  // namespace Store
}  // namespace engine
