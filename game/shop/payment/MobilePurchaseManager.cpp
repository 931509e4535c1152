/*
 * Creates the Purchase with this singleton as its owner, and reports ready only after that.
 */
#include "game/shop/payment/MobilePurchaseManager.h"

REGISTER(MobilePurchaseManager);

void MobilePurchaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
  _purchase.emplace(*this).Initialization();
  SetIsReady(true);
}
