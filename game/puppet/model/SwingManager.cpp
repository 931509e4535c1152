/*
 * Marks itself ready during creation, once the base class has done its part.
 */
#include "game/puppet/model/SwingManager.h"

#include "game/core/LogUtility.h"

REGISTER(SwingManager);

void SwingManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  LogUtility::Log("stand-in: no hair or cloth swings yet");
  SetIsReady(true);
}
