/*
 * Keeps two pairs of values, the saved ones and the chosen ones. Clicks go through Select, which
 * changes the chosen pair and redraws the toggles from it, and the save button can be used only
 * while the pairs differ. Saving writes the chosen pair to the settings and makes it the current
 * one when the callback comes.
 */
#include "game/battle/hud/menu/BattleMenuCameraPanel.h"

#include "game/battle/flow/BattleUtility.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(BattleMenuCameraPanel);

void BattleMenuCameraPanel::OnInitialization() {
  InitializationUis({_modeDynamicButton, _modeStaticButton, _cameraShakeButton, _saveButton});
  auto onClick = [this](ToggleButton& toggle, engine::Action action) {
    toggle.FreezeInteraction = true;  // Select switches all three
    toggle.OnEnabledClickAsObservable().Subscribe(*this, std::move(action));
  };
  // The other value is read at the click, not at setup, so changing one keeps the choice made for
  // the other.
  onClick(*_modeDynamicButton, [this] { Select(CameraMode::Dynamic, _selectedShake); });
  onClick(*_modeStaticButton, [this] { Select(CameraMode::Static, _selectedShake); });
  onClick(*_cameraShakeButton, [this] { Select(_selectedMode, !_selectedShake); });
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
}

void BattleMenuCameraPanel::OnShow() {
  ShowUis({_modeDynamicButton, _modeStaticButton, _cameraShakeButton, _saveButton});
}

void BattleMenuCameraPanel::Refresh() {
  _currentMode = BattleUtility::CameraMode();
  _currentShake = BattleUtility::CameraShake();
  // Both pairs are now equal, which also turns the save button off.
  Select(_currentMode, _currentShake);
}

void BattleMenuCameraPanel::Select(CameraMode mode, bool shake) {
  using enum ToggleButton::ToggleButtonState;
  _selectedMode = mode;
  _selectedShake = shake;
  _modeDynamicButton->SetState(mode == CameraMode::Dynamic ? Selected : Default);
  _modeStaticButton->SetState(mode == CameraMode::Static ? Selected : Default);
  _cameraShakeButton->SetState(shake ? Selected : Default);
  _saveButton->SetInteractable(HasCameraModeChanged() || HasShakeChanged());
}

void BattleMenuCameraPanel::Save() {
  // A copy of all settings, so the others are saved unchanged and the shared ones stay as they are
  // until then.
  SettingManager::GameSetting chosen = Common::Setting().SettingData;
  chosen.BattleCameraMode = static_cast<int>(_selectedMode);
  chosen.BattleShakeCamera = _selectedShake;
  // Mode and shake are captured by value, so a click made while saving does not pass for saved.
  Common::Setting().SaveBy(_saveButton, chosen, {*this, [this, mode = _selectedMode, shake = _selectedShake] {
                                                   _currentMode = mode;
                                                   _currentShake = shake;
                                                   BattleUtility::SendNotifyCameraMode(mode);
                                                 }});
}
