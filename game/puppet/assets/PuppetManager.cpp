#include "game/puppet/assets/PuppetManager.h"

#include "game/core/LogUtility.h"

REGISTER(PuppetManager);

void PuppetManager::StartUp() {
  LogUtility::Log("stand-in: there are no 3D characters yet");
  SetIsReady(true);
}
