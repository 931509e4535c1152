/*
 * Declares a settings panel with three toggle groups and one save button. Each toggle is bound to
 * a small function that edits a working copy of the settings, and each edit is published as a
 * whole setting to the panel itself and to outside listeners. The live settings are read by
 * Refresh and written through Save.
 */
#pragma once
#include "game/data/SettingManager.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Graphic quality, energy saving and effect quality. A choice changes nothing until it is saved.
class MenuQualityPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Refresh() override;

  // Looks at the three fields of this panel alone, so a different sound volume does not count as a
  // change.
  static bool IsUpdate(const SettingManager::GameSetting& before, const SettingManager::GameSetting& current);
  // What is chosen now, after each choice.
  engine::Stream<SettingManager::GameSetting> OnSelectAsObservable() const { return _onSelectSubject; }

private:
  // The function given as choose should set just the field of its group, because one copy collects
  // the choices of all three groups.
  void Register(const engine::Ref<ToggleButton>& button, const engine::Ref<ToggleButtonGroup>& group,
                std::function<void(SettingManager::GameSetting&)> choose);
  void Save();

  engine::Ref<engine::SceneObject> _graphicContainer;
  engine::Ref<ToggleButton> _lowGraphicQualityButton;
  engine::Ref<ToggleButton> _mediumGraphicQualityButton;
  engine::Ref<ToggleButton> _highGraphicQualityButton;
  engine::Ref<ToggleButtonGroup> _graphicToggleGroup;
  engine::Ref<ToggleButton> _isOnEnergySaving;
  engine::Ref<ToggleButton> _isOffEnergySaving;
  engine::Ref<ToggleButtonGroup> _energySavingToggleGroup;
  engine::Ref<ToggleButton> _lowEffectQualityButton;
  engine::Ref<ToggleButton> _mediumEffectQualityButton;
  engine::Ref<ToggleButton> _highEffectQualityButton;
  engine::Ref<ToggleButtonGroup> _effectToggleGroup;
  engine::Ref<SimpleButton> _saveButton;
  // Refresh overwrites it with the live settings, which drops choices that were not saved.
  SettingManager::GameSetting _currentSetting;
  engine::Subject<SettingManager::GameSetting> _onSelectSubject;
  FIELDS_ON(SimplePanel, _graphicContainer, _lowGraphicQualityButton, _mediumGraphicQualityButton,
            _highGraphicQualityButton, _graphicToggleGroup, _isOnEnergySaving, _isOffEnergySaving,
            _energySavingToggleGroup, _lowEffectQualityButton, _mediumEffectQualityButton, _highEffectQualityButton,
            _effectToggleGroup, _saveButton)
};
