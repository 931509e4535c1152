#include "game/shop/VexaApiManager.h"

#include "game/core/StandIn.h"

REGISTER(VexaApiManager);

void VexaApiManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  StandIn("the portal operator's services");
  SetIsReady(true);
}
