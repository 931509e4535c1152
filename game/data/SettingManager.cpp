/*
 * Keeps the player's settings in SettingData and leaves fetching, saving and rolling back to the
 * SettingController. The manager reports itself ready only once the login is ready and the fetched
 * settings have been applied. SettingSet and SaveBy both save what SettingData holds at that
 * moment, then apply sound and quality again.
 */
#include "game/data/SettingManager.h"

#include "game/boot/LoginManager.h"
#include "game/data/SettingController.h"
#include "game/framework/Common.h"
#include "game/net/records/NewPlayerSettings.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SettingManager);

// GraphicQuality is not part of the server's record, so it keeps its initial 2.
SettingManager::GameSetting::GameSetting() : SettingResponse(CorvaneServer::NewPlayerSettings) {}

void SettingManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void SettingManager::OnInitialization() {
  _settingController->Initialization();
  Common::Login().IsReadyAsObservable().Subscribe(*this, [this] {
    _settingController->SettingGet().Subscribe(*this, [this] {
      _settingController->ApplySoundAndQuality();
      SetIsReady(true);
    });
  });
}

void SettingManager::OnClose() { _settingController->Close(); }

void SettingManager::SettingSet(engine::Callback callback) {
  // The callback comes first, so it still sees the old frame rate.
  auto finish = [=, this] {
    callback();
    _settingController->ApplySoundAndQuality();
  };
  _settingController->SettingSet({*this, finish});
}

void SettingManager::SaveBy(const engine::Ref<SimpleButton>& saveButton, const GameSetting& chosen,
                            engine::Callback callback) {
  saveButton->SetInteractable(false);
  // The save takes no settings as an argument, so the choice must be in SettingData before it
  // starts. The old settings are held for a refusal.
  GameSetting before = std::exchange(SettingData, chosen);
  SettingSetAsObservable().Subscribe(*saveButton, [=, this](bool isSaved) {
    if (isSaved) {
      callback();
    } else {
      // Memory and device both get the old settings back, and the call after the branch then
      // applies them.
      SettingData = before;
      SettingController::KeepOnDevice(before);
      saveButton->SetInteractable(true);
    }
    _settingController->ApplySoundAndQuality();
  });
}

engine::Stream<SettingManager::GameSetting> SettingManager::SettingGetAsObservable() {
  return _settingController->SettingGet();
}
engine::Stream<bool> SettingManager::SettingSetAsObservable() { return _settingController->SettingSet(); }
SettingManager::GameSetting& SettingManager::RollBack() { return _settingController->RollBack(); }

const GameQualityTable::EffectQualitySetting* SettingManager::GetEffectQualitySetting(EffectQualityKind kind) const {
  return _gameQualityTable->GetEffectQualitySetting(kind);
}
const GameQualityTable::GraphicQualitySetting* SettingManager::GetGraphicQualitySetting(GraphicQualityKind kind) const {
  return _gameQualityTable->GetGraphicQualitySetting(kind);
}
const GameQualityTable::EnergySavingSetting* SettingManager::GetEnergySavingSetting(bool isEnergySaving) const {
  return _gameQualityTable->GetEnergySavingSetting(isEnergySaving);
}
