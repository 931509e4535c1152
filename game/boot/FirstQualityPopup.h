#pragma once
#include "game/framework/popup/PopUp.h"

// A first choice among three presets of quality. Closing it saves the one that is chosen.
class FirstQualityPopup : public PopUp {
public:
  enum class QualityKind { High = 1, Medium = 2, Low = 3 };
  struct QualityToggle {
    engine::Ref<ToggleButton> Toggle;
    QualityKind Quality{};
    FIELDS(Toggle, Quality)
  };

  void OnInitialization() override;
  void OnShow() override;
  void Cancel() override;

  // True once the choice has been saved and applied.
  engine::Stream<bool> SettingSetAsObservable() const { return _settingSetSubject; }
  // Writes the preset into the settings without saving them.
  static void SetQuality(QualityKind kind);

private:
  std::vector<QualityToggle> _qualityToggleList;
  engine::Ref<ToggleButtonGroup> _toggleGroup;
  engine::Subject<bool> _settingSetSubject;
  FIELDS_ON(PopUp, _qualityToggleList, _toggleGroup)
};
ENUM_NAMES(FirstQualityPopup::QualityKind, High, Medium, Low)
