#include "game/shop/VexaApiManager.h"

#include "game/core/LogUtility.h"

REGISTER(VexaApiManager);

void VexaApiManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: nothing asks the portal operator yet");
  SetIsReady(true);
}
