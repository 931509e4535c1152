#pragma once
#include "game/core/define/Battle.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Whether the camera moves, and whether it shakes. Nothing changes until it is saved.
class BattleMenuCameraPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Back to what is saved.
  void Refresh() override;

  bool HasCameraModeChanged() const { return _currentMode != _selectedMode; }
  bool HasShakeChanged() const { return _currentShake != _selectedShake; }

private:
  using CameraMode = Define::Battle::CameraMode;

  void Select(CameraMode mode, bool shake);
  void Save();

  engine::Ref<ToggleButton> _modeDynamicButton, _modeStaticButton, _cameraShakeButton;
  engine::Ref<SimpleButton> _saveButton;
  CameraMode _currentMode{}, _selectedMode{};
  bool _currentShake = false, _selectedShake = false;
  FIELDS_ON(SimplePanel, _modeDynamicButton, _modeStaticButton, _cameraShakeButton, _saveButton)
};
