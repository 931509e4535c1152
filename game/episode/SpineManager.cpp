#include "game/episode/SpineManager.h"

#include "game/core/LogUtility.h"

REGISTER(SpineManager);

void SpineManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: there are no 2D skeletons yet");
  SetIsReady(true);
}
