#include "engine/services/Store.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>

#include "engine/app/Frame.h"
#include "engine/files/Config.h"
#include "engine/files/Files.h"
#include "engine/files/Json.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/files/Sha256.h"
#include "engine/files/Signature.h"
#include "engine/math/Random.h"
#include "engine/services/StoreDialogue.h"

namespace engine::Store {

namespace {

using Receipts = std::map<std::string, std::string>;  // by product id

struct SignedOrder {
  std::string json, signature;
  FIELDS(json, signature)
};

struct ReceiptCover {
  std::string Payload;
  FIELDS(Payload)
};

struct StoreState {
  std::string PublicKey;
  std::set<std::string> Added;
  StoreListener* Listener = nullptr;
  std::vector<StoreProduct> Products;
  Receipts Unconfirmed;
  Receipts Elsewhere;  // by order id; see StoreListener::IsHere
  bool IsReady = false;
  bool IsBuying = false;
  Ref<StoreDialogue> Dialogue;
  int Session = 0;  // what is under way for an earlier listener is dropped
  Store::Switches Switches;
} store;

std::string PurchasesPath() { return Paths::Data() + "/store_purchases.json"; }

// Better now than in the middle of a purchase.
void CheckPurchases(const AppOptions& options) {
  if (!options.DataPath.empty()) ReadKept(PurchasesPath());
}

detail::Module storeModule(detail::Module::Store, CheckPurchases, [] { store = {.Session = store.Session + 1}; });

void TellLater(std::function<void()> tell) {
  detail::Arrive([tell, session = store.Session] {
    if (session == store.Session && store.Listener) tell();
  });
}

// The file first: a purchase that is not in it has not happened.
bool Keep(const std::string& id, const std::string& receipt) {
  Receipts receipts = store.Unconfirmed;
  receipts[id] = receipt;
  if (receipt.empty()) receipts.erase(id);
  Receipts all = receipts;
  all.insert(store.Elsewhere.begin(), store.Elsewhere.end());
  if (!WritePrivate(PurchasesPath(), Json::Write(all))) return false;
  store.Unconfirmed = std::move(receipts);
  auto product = std::ranges::find(store.Products, id, &StoreProduct::Id);
  if (product != store.Products.end()) product->Receipt = receipt;
  return true;
}

// Without an id when it cannot be read.
StoreOrder OrderIn(const std::string& receipt) {
  try {
    return Json::Read<StoreOrder>(Json::Read<SignedOrder>(Json::Read<ReceiptCover>(receipt).Payload).json);
  } catch (const ParseError&) {
    return {};
  }
}

// What cannot be read may have been paid for: whoever helps can still look. The file itself stays until it is written
// anew, since it may hold sound receipts as well.
bool PutAside(const std::string& reason) {
  const std::string path = PurchasesPath();
  std::string aside = path + ".damaged";
  for (int number = 2; FileExists(aside); number++) aside = path + ".damaged" + std::to_string(number);
  Log::Error(path + " is damaged and was put aside: " + reason);
  std::error_code error;
  std::filesystem::create_hard_link(path, aside, error);
  return !error;
}

Receipts ReadPurchases() {
  std::optional<std::string> text = ReadKept(PurchasesPath());
  if (!text) return {};
  Receipts receipts;
  std::string fault;
  try {
    receipts = Json::Read<Receipts>(*text);
    if (std::erase_if(receipts, [](auto& entry) { return OrderIn(entry.second).orderId.empty(); }) > 0) {
      fault = "a receipt is none";
    }
  } catch (const ParseError& error) {
    fault = error.what();
  }
  if (!fault.empty() && PutAside(fault)) WritePrivate(PurchasesPath(), Json::Write(receipts));
  return receipts;
}

// The file holds all of them, under the ids of their products or orders.
void TellPlacesApart() {
  store.Elsewhere.clear();
  for (auto& [key, receipt] : std::exchange(store.Unconfirmed, {})) {
    StoreOrder order = OrderIn(receipt);
    const std::string& id = order.productId.empty() ? key : order.productId;
    // A second one of a product waits for the first.
    bool isHere = store.Listener->IsHere(order.accountId) && store.Unconfirmed.emplace(id, receipt).second;
    if (!isHere) store.Elsewhere.emplace(order.orderId, receipt);
  }
}

bool WaitsElsewhere(const std::string& productId) {
  return std::ranges::any_of(store.Elsewhere,
                             [&](auto& entry) { return OrderIn(entry.second).productId == productId; });
}

bool ReadFiles() {
  store.Unconfirmed.clear();
  try {
    store.Products =
        Json::Read<std::vector<StoreProduct>>(ReadText(Paths::Streaming() + "/store/products.json").value_or("[]"));
    store.Unconfirmed = ReadPurchases();
  } catch (const ParseError& error) {
    Log::Error(std::string("the store cannot read its products: ") + error.what());
    return false;
  } catch (const KeptFileError& error) {
    Log::Error(error.what());
    return false;
  }
  std::erase_if(store.Products, [](const StoreProduct& product) { return !store.Added.contains(product.Id); });
  TellPlacesApart();
  for (StoreProduct& product : store.Products) {
    if (store.Unconfirmed.contains(product.Id)) product.Receipt = store.Unconfirmed[product.Id];
    product.WaitsElsewhere = WaitsElsewhere(product.Id);
  }
  return true;
}

std::string Signed(const std::string& text) { return Signature::Sign(Config::Text(PrivateKeySetting), text); }

std::optional<InitializationFailureReason> Connect() {
  using enum InitializationFailureReason;
  if (store.Switches.FailsInitialization || !ReadFiles()) return PurchasingUnavailable;
  if (!Signature::Verify(store.PublicKey, "app", Signed("app"))) return AppNotKnown;
  if (store.Products.empty() && !store.Added.empty()) return NoProductsAvailable;
  return {};
}

void Deliver(const StoreProduct& product) {
  if (store.Listener->ProcessPurchase(product) == StoreListener::Processing::Complete) ConfirmPending(product.Id);
}

std::string NewReceipt(const std::string& productId, const std::string& accountId) {
  constexpr size_t idLength = 24;
  std::string orderId = Sha256(Random::SecureBytes(idLength)).substr(0, idLength);
  std::string order = Json::Write(StoreOrder{orderId, productId, accountId, DateTime::Now()});
  return Json::Write(ReceiptCover{Json::Write(SignedOrder{order, Signed(order)})});
}

void Refuse(const std::string& id, PurchaseFailureReason reason) {
  TellLater([=] { store.Listener->OnPurchaseFailed(id, reason); });
}

void Conclude(const std::string& id, const std::string& accountId, Switches::AnswerKind answer) {
  store.IsBuying = false;
  if (answer == Switches::AnswerKind::Cancel) return Refuse(id, PurchaseFailureReason::UserCancelled);
  if (answer == Switches::AnswerKind::Fail || !Keep(id, NewReceipt(id, accountId))) {
    return Refuse(id, PurchaseFailureReason::PaymentDeclined);
  }
  TellLater([product = *Find(id)] { Deliver(product); });
}

void Ask(const StoreProduct& product, const std::string& accountId) {
  store.Dialogue = StoreDialogue::Open(product);
  if (!store.Dialogue) return Refuse(product.Id, PurchaseFailureReason::PurchasingUnavailable);
  store.IsBuying = true;
  store.Dialogue->Answer().Subscribe(App::Owner(), [=, id = product.Id, session = store.Session](bool buys) {
    if (session != store.Session) return;
    Conclude(id, accountId, buys ? Switches::AnswerKind::Buy : Switches::AnswerKind::Cancel);
  });
}

void Forget(const StoreListener& listener) {
  if (store.Listener != &listener) return;
  store.Listener = nullptr;
  store.Session++;
  store.IsReady = store.IsBuying = false;
  if (store.Dialogue) Destroy(store.Dialogue->SceneObject());
}

}  // namespace

void SetPublicKey(const std::string& key) { store.PublicKey = key; }
void AddProduct(const std::string& id) { store.Added.insert(id); }
void SetSwitches(const Switches& switches) { store.Switches = switches; }

void Initialize(StoreListener& listener) {
  store.Listener = &listener;
  TellLater([] {
    std::optional<InitializationFailureReason> failure = Connect();
    store.IsReady = !failure;
    if (failure) {
      store.Products.clear();
      return store.Listener->OnInitializeFailed(*failure);
    }
    store.Listener->OnInitialized();
    for (const StoreProduct& product : std::vector(store.Products)) {
      if (!product.Receipt.empty()) Deliver(product);
    }
  });
}

const std::vector<StoreProduct>& Products() { return store.Products; }

std::optional<StoreProduct> Find(const std::string& id) {
  auto product = std::ranges::find(store.Products, id, &StoreProduct::Id);
  return product == store.Products.end() ? std::nullopt : std::optional(*product);
}

void Buy(const std::string& id, const std::string& accountId) {
  using enum PurchaseFailureReason;
  std::optional<StoreProduct> product = Find(id);
  if (!store.IsReady) return Refuse(id, PurchasingUnavailable);
  if (!product) return Refuse(id, ProductUnavailable);
  if (store.IsBuying) return Refuse(id, ExistingPurchasePending);
  if (!product->Receipt.empty()) return Refuse(id, DuplicateTransaction);
  if (store.Switches.Answer == Switches::AnswerKind::Ask) return Ask(*product, accountId);
  Conclude(id, accountId, store.Switches.Answer);
}

void ConfirmPending(const std::string& id) {
  if (store.Switches.StopsBeforeConfirming || !store.Unconfirmed.contains(id)) return;
  if (!Keep(id, "")) Log::Error("the store cannot write " + PurchasesPath());
}

void RejectPending(const std::string& id) {
  if (store.Unconfirmed.contains(id) && PutAside("the receipt of " + id + " has a wrong signature")) ConfirmPending(id);
}

}  // namespace engine::Store

engine::StoreListener::~StoreListener() { Store::Forget(*this); }
