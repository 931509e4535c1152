/*
 * Offers the quality presets as one group of toggles and saves the selected one on closing.
 * OnInitialization joins the toggles to the group, OnShow preselects Medium, and Cancel looks up
 * the selected toggle and writes its preset.
 */
#include "game/boot/FirstQualityPopup.h"

#include <algorithm>

#include "engine/stream/Sources.h"
#include "game/data/DataManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

REGISTER(FirstQualityPopup);

void FirstQualityPopup::OnInitialization() {
  _toggleGroup->Initialization();
  for (const QualityToggle& entry : _qualityToggleList) {
    entry.Toggle->Initialization();
    entry.Toggle->SetToggleGroup(_toggleGroup);
    entry.Toggle->Show();
  }
}

void FirstQualityPopup::OnShow() {
  auto medium = std::ranges::find(_qualityToggleList, QualityKind::Medium, &QualityToggle::Quality);
  // A list without a Medium entry leaves the group without a preselection.
  if (medium == _qualityToggleList.end()) return;
  engine::NextFrame().Subscribe(*this, [this, toggle = medium->Toggle] { _toggleGroup->NotifyToggleSelected(toggle); });
}

void FirstQualityPopup::Cancel() {
  PopUp::Cancel();
  auto chosen = std::ranges::find(_qualityToggleList, _toggleGroup->GetSelectedToggleButton(), &QualityToggle::Toggle);
  // With no listed toggle selected the popup still closes, but nothing is saved and no observer is
  // told.
  if (chosen == _qualityToggleList.end()) return;
  SetQuality(chosen->Quality);
  // Applying and announcing wait for the callback, so an observer hears of the choice after the
  // quality is in force.
  Common::Setting().SettingSet({*this, [this] {
                                  Common::Data().ApplyGameQuality();
                                  _settingSetSubject.Next(true);
                                }});
}

void FirstQualityPopup::SetQuality(QualityKind kind) {
  if (kind < QualityKind::High || kind > QualityKind::Low) return;
  SettingManager::GameSetting& settings = Common::Setting().SettingData;
  settings.GraphicQuality = 1;
  // The enum's numbers are the stored values: Low writes 3 and turns energy saving on, Medium
  // writes 2 and turns it off.
  settings.EffectQuality = static_cast<int>(kind);
  settings.EnergySaving = kind == QualityKind::Low;
}
