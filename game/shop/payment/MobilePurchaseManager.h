/*
 * Passes the store operations on to the one Purchase that it owns, whose subscriptions are bound
 * to this component.
 */
#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/shop/payment/Purchase.h"

// The game's door to the store; Purchase says what each operation does.
class MobilePurchaseManager : public CorvaneSingletonBehaviour<MobilePurchaseManager> {
public:
  void OnCreate() override;

  engine::Stream<bool> Initialize(const std::vector<std::string>& ids) { return _purchase->Initialize(ids); }
  engine::Stream<BuyProductResult> BuyProduct(const std::string& id) { return _purchase->BuyProduct(id); }
  ApiCall<> Credit(const CorvaneServer::PaymentExecuteRequest& request) { return _purchase->Credit(request); }
  bool HasUnconfirmedPurchase() const { return _purchase->HasUnconfirmedPurchase(); }

private:
  // Empty until OnCreate, since it needs the finished component as owner. The methods above
  // dereference it unchecked, so they may be called only after that.
  std::optional<Purchase> _purchase;
  FIELDS_ON(SingletonBehaviour)
};
