#include "game/boot/MobilePlatformSignInManager.h"

#include "game/core/LogUtility.h"

REGISTER(MobilePlatformSignInManager);

void MobilePlatformSignInManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: nobody signs in to the store yet");
  SetIsReady(true);
}
