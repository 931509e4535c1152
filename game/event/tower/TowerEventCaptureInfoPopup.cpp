/*
 * Shows a button per floor and the enemies of the chosen one. SetData rebuilds the buttons from
 * the answer, puts them in one toggle group and selects the first; a click on a button hands that
 * floor's enemies to the panel.
 */
#include "game/event/tower/TowerEventCaptureInfoPopup.h"

#include "game/net/records/Events.h"
#include "game/quest/enemy/EnemyInfoPanel.h"
#include "game/widgets/button/TextToggle.h"
#include "game/widgets/button/ToggleButtonGroup.h"

class TowerEventFloorButton : public TextToggle {
  FIELDS_ON(TextToggle)
};

REGISTER(TowerEventFloorButton);
REGISTER(TowerEventCaptureInfoPopup);

void TowerEventCaptureInfoPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_enemyPanel, _floorToggleGroup});
}

void TowerEventCaptureInfoPopup::OnShow() { _enemyPanel->Show(); }

TowerEventCaptureInfoPopup& TowerEventCaptureInfoPopup::SetData(
    const CorvaneServer::TowerGetCaptureInfoResponse& floors) {
  // The list is emptied as the old buttons close, so a second SetData doesn't pile them up.
  for (auto& button : std::exchange(_buttonList, {})) button->Close();
  for (const auto& floor : floors.CaptureInfoList) {
    auto& button = *_buttonList.emplace_back(
        AddCorvaneBehaviour(_floorButtonTemplate, engine::Ref<engine::Transform>(_floorButtonRoot)));
    button.SetText(floor->Floor);
    button.Body().SetGroup(_floorToggleGroup);
    button.Body().OnEnabledClickAsObservable().Subscribe(
        button, [this, floor] { _enemyPanel->SetEnemyList(floor->EnemyInfoList); });
  }
  _floorButtonRoot->SetAnchoredPosition({0, 0});
  if (_buttonList.empty()) return *this;
  _buttonList.front()->Body().SetState(ToggleButtonState::Selected);
  // The panel is wired to clicks, so the first floor's enemies are set directly.
  _enemyPanel->SetEnemyList(floors.CaptureInfoList.front()->EnemyInfoList);
  return *this;
}
