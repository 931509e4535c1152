/*
 * Requests the opponent list on initialization and passes the data it is given to its panel. The
 * screen becomes ready once the background has loaded, or at once if the request fails.
 */
#include "game/arena/opponents/SabbathOpponentListScreen.h"

#include "game/arena/opponents/SabbathOpponentListPanel.h"

REGISTER(SabbathOpponentListScreen);

void SabbathOpponentListScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_sabbathOpponentListPanel});
  Controller().GetOpponentList().OnFailed(*this, [this] { SetIsReady(true); });  // the player can still go back
}

void SabbathOpponentListScreen::OnShow() {
  SabbathScreenBase::OnShow();
  _sabbathOpponentListPanel->Show();
}

void SabbathOpponentListScreen::SetData(const OpponentListRecord& data) {
  _sabbathOpponentListPanel->SetData(data);
  LoadBackground(data->Bg2dAssetName, {*this, [this] { SetIsReady(true); }});
}
