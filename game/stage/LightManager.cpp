#include "game/stage/LightManager.h"

#include "game/core/LogUtility.h"

REGISTER(LightManager);

void LightManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: there are no lights yet");
  SetIsReady(true);
}
