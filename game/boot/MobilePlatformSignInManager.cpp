#include "game/boot/MobilePlatformSignInManager.h"

#include "game/core/StandIn.h"

REGISTER(MobilePlatformSignInManager);

void MobilePlatformSignInManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  StandIn("signing in to the store");
  SetIsReady(true);
}
