/*
 * Adds the clean-up on hiding to the shared profile panel: the character is cleared and hidden
 * before its viewer world is unloaded.
 */
#include "game/team/profile/ProfilePanel.h"

#include "game/framework/Common.h"
#include "game/puppet/assets/PuppetViewer.h"
#include "game/puppet/assets/PuppetViewerManager.h"

REGISTER(ProfilePanel);

void ProfilePanel::OnHide() {
  _firstPuppetView->Clear();
  _firstPuppetView->Hide();
  Common::PuppetViewer().UnloadPuppetViewerWorld();
}
