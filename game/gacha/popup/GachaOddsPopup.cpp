/*
 * Builds a tab for each odds table in the response and shows a table when its tab is clicked.
 * SetPopupData replaces the tabs, marks the first as selected and leaves it to the base class to
 * put the first table into the shared panel, so that the tab and the panel agree.
 */
#include "game/gacha/popup/GachaOddsPopup.h"

#include "game/gacha/popup/GachaOddsPanel.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/button/TextToggle.h"
#include "game/widgets/button/ToggleButtonGroup.h"

class GachaOddsToggleButton : public TextToggle {
  FIELDS_ON(TextToggle)
};

REGISTER(GachaOddsToggleButton);
REGISTER(GachaOddsPopup);

void GachaOddsPopup::OnInitialization() {
  GachaOddsSinglePopup::OnInitialization();
  _toggleGroup->Initialization();
}

PopUp& GachaOddsPopup::SetPopupData(const CorvaneServer::GachaGetGachaOddsResponse& data) {
  // The exchange empties the list before the old tabs close, so AddTab starts from none and
  // front() below is a new tab.
  for (auto& tab : std::exchange(_buttonList, {})) tab->Close();
  for (auto& odds : data.OddsDataList) AddTab(odds);
  // Without tables there is no tab to select, and the base class then leaves the panel as it was.
  if (!_buttonList.empty()) _buttonList.front()->Body().SetState(ToggleButtonState::Selected);
  return GachaOddsSinglePopup::SetPopupData(data);
}

void GachaOddsPopup::AddTab(const engine::Rec<CorvaneServer::GachaOddsResponse>& odds) {
  auto tab = AddCorvaneBehaviour(_buttonPrefab, _toggleGroup->Transform());
  tab->SetText(odds->TabName);
  tab->Body().SetGroup(_toggleGroup);
  // The handler holds its own odds, as the loop variable it came from is gone by the time of a
  // click.
  tab->Body().OnClickAsObservable().Subscribe(*tab, [this, odds] {
    _oddsPanel->SetData(*odds);
    _oddsPanel->Show();
  });
  _buttonList.push_back(tab);
}
