/*
 * Stands in for buying in the store and is ready from its creation.
 */
#include "game/shop/MobilePurchaseManager.h"

#include "game/core/StandIn.h"

REGISTER(MobilePurchaseManager);

void MobilePurchaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  StandIn("buying in the store");
  SetIsReady(true);
}
