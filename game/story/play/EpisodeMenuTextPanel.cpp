/*
 * Lets the player choose how text appears and saves the choice. Refresh reads the stored setting
 * and selects its toggle, Choose compares each click with it, and Save stores the other value and
 * refreshes.
 */
#include "game/story/play/EpisodeMenuTextPanel.h"

#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(EpisodeMenuTextPanel);

void EpisodeMenuTextPanel::OnInitialization() {
  _characterButton->Initialization();
  _togetherButton->Initialization();
  _toggleGroup->Initialization();
  _saveButton->Initialization();
  _characterButton->SetGroup(_toggleGroup);
  _togetherButton->SetGroup(_toggleGroup);
  _characterButton->OnClickAsObservable().Subscribe(*this, [this] { Choose(true); });
  _togetherButton->OnClickAsObservable().Subscribe(*this, [this] { Choose(false); });
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
}

void EpisodeMenuTextPanel::Show() {
  SimplePanel::Show();
  _characterButton->Show();
  _togetherButton->Show();
  _toggleGroup->Show();
  _saveButton->Show();
}

void EpisodeMenuTextPanel::Refresh() {
  // Must be read before Choose, which compares with it and so disables the save button.
  _currentSetting = Common::Setting().SettingData.TypewriterEffectOn;
  Choose(_currentSetting);
}

void EpisodeMenuTextPanel::Choose(bool isTyped) {
  using State = SimpleButton::SimpleButtonState;
  // Index 0 is typed out, 1 is shown at once.
  _toggleGroup->SelectedToggleIndex(isTyped ? 0 : 1);
  _saveButton->SetState(isTyped == _currentSetting ? State::Disabled : State::Default);
}

void EpisodeMenuTextPanel::Save() {
  SettingManager::GameSetting chosen = Common::Setting().SettingData;
  // The save button is enabled only when the choice differs from the stored value, so the choice
  // is its opposite. The change is made on a copy.
  chosen.TypewriterEffectOn = !_currentSetting;
  Common::Setting().SaveBy(_saveButton, chosen, {*this, [this] { Refresh(); }});
}
