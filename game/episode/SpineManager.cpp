#include "game/episode/SpineManager.h"

#include "game/core/StandIn.h"

REGISTER(SpineManager);

void SpineManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  StandIn("2D skeletons");
  SetIsReady(true);
}
