/*
 * Passes the life cycle of the service and its two commands on to one controller, which does the
 * work and has to be set before the service is created.
 */
#include "game/puppet/assets/PuppetViewerManager.h"

#include "game/puppet/assets/PuppetViewerController.h"

REGISTER(PuppetViewerManager);

void PuppetViewerManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void PuppetViewerManager::OnInitialization() { _controller->Initialization(); }
void PuppetViewerManager::OnShow() { _controller->Show(); }
void PuppetViewerManager::OnClose() { _controller->Close(); }

void PuppetViewerManager::SetPuppetEnabled(bool isEnable) { _controller->SetPuppetEnabled(isEnable); }
void PuppetViewerManager::UnloadPuppetViewerWorld() { _controller->Unload(); }
