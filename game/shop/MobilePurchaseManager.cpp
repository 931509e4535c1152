#include "game/shop/MobilePurchaseManager.h"

#include "game/core/LogUtility.h"

REGISTER(MobilePurchaseManager);

void MobilePurchaseManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: the store sells nothing yet");
  SetIsReady(true);
}
