/*
 * Lets the player pick graphic quality, effect quality and energy saving, and gathers the picks in
 * _currentSetting. A click on a toggle writes one field of that copy and sends the copy through
 * _onSelectSubject, where the panel's own subscription compares it with the live settings and
 * switches the save button on or off. Save lays the three fields over the live settings and passes
 * them to the setting manager with Refresh as the callback. Refresh then loads the copy and the
 * toggles from the live settings again.
 */
#include "game/data/MenuQualityPanel.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(MenuQualityPanel);

using GameSetting = SettingManager::GameSetting;
using SaveState = SimpleButton::SimpleButtonState;

namespace {

// The buttons stand from low (3) to high (1).
int IndexOf(int qualityKind) { return 3 - qualityKind; }

}  // namespace

void MenuQualityPanel::OnInitialization() {
  _graphicContainer->SetActive(true);
  _saveButton->Initialization();
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
  for (auto& group : {_graphicToggleGroup, _energySavingToggleGroup, _effectToggleGroup}) group->Initialization();
  engine::Ref<ToggleButton> graphic[] = {_lowGraphicQualityButton, _mediumGraphicQualityButton,
                                         _highGraphicQualityButton};
  engine::Ref<ToggleButton> effect[] = {_lowEffectQualityButton, _mediumEffectQualityButton, _highEffectQualityButton};
  for (int i = 0; i < 3; i++) {
    // The kind falls while the place rises: i = 0 is low with kind 3, i = 2 is high with kind 1.
    // IndexOf is the way back, so both must change together.
    int kind = 3 - i;
    Register(graphic[i], _graphicToggleGroup, [kind](GameSetting& setting) { setting.GraphicQuality = kind; });
    Register(effect[i], _effectToggleGroup, [kind](GameSetting& setting) { setting.EffectQuality = kind; });
  }
  Register(_isOnEnergySaving, _energySavingToggleGroup, [](GameSetting& setting) { setting.EnergySaving = true; });
  Register(_isOffEnergySaving, _energySavingToggleGroup, [](GameSetting& setting) { setting.EnergySaving = false; });
  _onSelectSubject.AsStream().Subscribe(*this, [this](const GameSetting& current) {
    // Choosing the stored value again disables the button: with 2 stored, a click on 3 enables it
    // and a click back on 2 disables it.
    bool isChanged = IsUpdate(Common::Setting().SettingData, current);
    _saveButton->SetState(isChanged ? SaveState::Default : SaveState::Disabled);
  });
  Refresh();
}

void MenuQualityPanel::Register(const engine::Ref<ToggleButton>& button, const engine::Ref<ToggleButtonGroup>& group,
                                std::function<void(GameSetting&)> choose) {
  button->SetGroup(group);
  button->Initialization();
  button->OnEnabledClickAsObservable().Subscribe(*this, [this, choose] {
    choose(_currentSetting);
    _onSelectSubject.Next(_currentSetting);
  });
}

void MenuQualityPanel::OnShow() {
  for (auto& button : {_lowGraphicQualityButton, _mediumGraphicQualityButton, _highGraphicQualityButton}) {
    button->Show();
  }
  _graphicToggleGroup->Show();
  _saveButton->Show();
}

bool MenuQualityPanel::IsUpdate(const GameSetting& before, const GameSetting& current) {
  return before.GraphicQuality != current.GraphicQuality || before.EnergySaving != current.EnergySaving ||
         before.EffectQuality != current.EffectQuality;
}

void MenuQualityPanel::Save() {
  // Starts from the live settings, not from _currentSetting, whose other fields are as old as the
  // last Refresh and would undo changes made elsewhere since.
  GameSetting chosen = Common::Setting().SettingData;
  chosen.GraphicQuality = _currentSetting.GraphicQuality;
  chosen.EffectQuality = _currentSetting.EffectQuality;
  chosen.EnergySaving = _currentSetting.EnergySaving;
  Common::Setting().SaveBy(_saveButton, chosen, {*this, [this] { Refresh(); }});
}

void MenuQualityPanel::Refresh() {
  _currentSetting = Common::Setting().SettingData;
  _saveButton->SetState(SaveState::Disabled);
  // Kinds must lie in 1 to 3: kind 3 gives place 0 and kind 1 gives place 2, but 0 would give 3,
  // past the last button.
  _graphicToggleGroup->SelectedToggleIndex(IndexOf(_currentSetting.GraphicQuality));
  _energySavingToggleGroup->SelectedToggleIndex(_currentSetting.EnergySaving ? 0 : 1);
  _effectToggleGroup->SelectedToggleIndex(IndexOf(_currentSetting.EffectQuality));
}
