/*
 * Prepares both panels and the tab group before choosing a tab. Each showing goes back to tab 0,
 * whichever was open before.
 */
#include "game/home/character/CharacterScreen.h"

#include "game/home/character/CharacterKizunaRewardPanel.h"
#include "game/home/character/CharacterProfilePanel.h"
#include "game/widgets/button/TabGroup.h"

REGISTER(CharacterScreen);

void CharacterScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_profilePanel, _kizunaRewardPanel, _tab});
  _tab->ActivateTabIndex(0);
  SetIsReady(true);
}

void CharacterScreen::OnShow() {
  _tab->Show();
  _tab->ActivateTabIndex(0);
}
