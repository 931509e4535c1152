/*
 * Lets the player turn the payment alert on or off and sends the choice only when the save button
 * is pressed. Refresh takes over the saved value, Select marks a choice, and Save works from
 * _currentSetting, which the other two compare with or set.
 */
#include "game/data/HomeMenuAlertPanel.h"

#include "engine/text/Label.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(HomeMenuAlertPanel);

using SaveState = SimpleButton::SimpleButtonState;

namespace {

constexpr const char* Description =
    "当ゲーム内における1ヶ月の使用額が100,000円\nに到達する際に確認ポップアップを表示しますか？";

}  // namespace

void HomeMenuAlertPanel::OnInitialization() {
  _toggleGroup->Initialization();
  for (auto& button : {_showButton, _notShowButton}) {
    button->SetGroup(_toggleGroup);
    button->Initialization();
  }
  _showButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Select(true); });
  _notShowButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Select(false); });
  _saveButton->Initialization();
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
  _descText->SetText(Description);
}

void HomeMenuAlertPanel::Select(bool isOn) {
  _toggleGroup->SelectedToggleIndex(isOn ? 0 : 1);
  // Saving is possible only while the choice differs from the saved one; Save relies on this.
  _saveButton->SetState(isOn == _currentSetting ? SaveState::Disabled : SaveState::Default);
}

void HomeMenuAlertPanel::Save() {
  SettingManager::GameSetting chosen = Common::Setting().SettingData;
  // With two values, a choice that differs from the saved one must be its opposite: saved true
  // sends false. The change goes into a copy, so SettingData is not touched here.
  chosen.PaymentAlertOn = !_currentSetting;
  Common::Setting().SaveBy(_saveButton, chosen, {*this, [this] { _currentSetting = !_currentSetting; }});
}

void HomeMenuAlertPanel::Refresh() {
  _currentSetting = Common::Setting().SettingData.PaymentAlertOn;
  Select(_currentSetting);
}
