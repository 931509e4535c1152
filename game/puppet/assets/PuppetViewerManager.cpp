#include "game/puppet/assets/PuppetViewerManager.h"

#include "game/core/LogUtility.h"

REGISTER(PuppetViewerManager);

void PuppetViewerManager::OnInitialization() { LogUtility::Log("stand-in: no screen shows 3D characters yet"); }
