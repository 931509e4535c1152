/*
 * Shows one odds panel in a popup and fills it with the first table of the response.
 */
#include "game/gacha/popup/GachaOddsSinglePopup.h"

#include "game/gacha/popup/GachaOddsPanel.h"
#include "game/net/records/Gacha.h"

REGISTER(GachaOddsSinglePopup);

void GachaOddsSinglePopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_oddsPanel}); }

void GachaOddsSinglePopup::OnShow() { _oddsPanel->Show(); }

PopUp& GachaOddsSinglePopup::SetPopupData(const CorvaneServer::GachaGetGachaOddsResponse& data) {
  // An empty list leaves the panel with whatever it held before.
  if (!data.OddsDataList.empty()) _oddsPanel->SetData(*data.OddsDataList.front());
  // Returned so that the caller can chain further popup settings.
  return *this;
}
