/*
 * Moves settings between the server, the device's preferences and the live copy in the setting
 * manager. A fetched answer is overlaid with the device's quality and energy values, then cached;
 * later fetches are answered from that cache. Saving writes the device values first, then posts
 * the rest if something differs from the cache. On refusal or failure, TakeBack restores the live
 * settings, the preferences and the applied sound and quality from the cache.
 */
#include "game/data/SettingController.h"

#include "engine/files/Json.h"
#include "game/audio/SoundManager.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/data/SettingApi.h"
#include "game/framework/Common.h"
#include "game/net/records/Response.h"

REGISTER(SettingController);

using CorvaneServer::SettingResponse;
using CorvaneServer::SettingSetRequest;

SettingController::SettingController() : _settingApi(std::make_unique<SettingApi>()) {}
// Defined here, where SettingApi is complete, because the unique_ptr has to delete it.
SettingController::~SettingController() = default;

engine::Stream<SettingController::GameSetting> SettingController::SettingGet() {
  if (_cachedSettings) {
    engine::ResultSubject<GameSetting> setting;
    // Also resets the live settings, so choices that were only tried are lost.
    setting.Set(RollBack());
    return setting;
  }
  return _settingApi->SettingGet()
      .OnAnswer(*this, [this](const engine::Rec<SettingResponse>& answer) { TakeAnswer(answer); })
      .Select([](const auto&) { return Common::Setting().SettingData; });
}

void SettingController::TakeAnswer(const engine::Rec<SettingResponse>& answer) {
  GameSetting& setting = Common::Setting().SettingData;
  // Taken before the device's values are laid over, so it still holds the server's own energy
  // saving and effect quality for SettingSet.
  _mobileCachedSettings = ConvertToRequest(*answer);
  setting = ConvertToGameSetting(_mobileCachedSettings);
  const PlayerPrefsManager& device = Common::PlayerPrefs();
  setting.EnergySaving = device.EnergySaving();
  setting.EffectQuality = device.EffectQuality();
  setting.GraphicQuality = device.GraphicQuality();
  SaveCache(setting);
}

const SettingController::GameSetting& SettingController::SaveCache(const GameSetting& setting) {
  return *(_cachedSettings = setting);
}

SettingSetRequest SettingController::ConvertToRequest(const SettingResponse& setting) { return {setting}; }

SettingController::GameSetting SettingController::ConvertToGameSetting(const SettingSetRequest& request) {
  GameSetting setting;
  // Copies only the response part; graphic quality belongs to GameSetting itself and is set apart.
  static_cast<SettingResponse&>(setting) = request;
  setting.GraphicQuality = 0;
  return setting;
}

void SettingController::KeepOnDevice(const GameSetting& setting) {
  PlayerPrefsManager& device = Common::PlayerPrefs();
  device.SetEnergySaving(setting.EnergySaving);
  device.SetEffectQuality(setting.EffectQuality);
  device.SetGraphicQuality(setting.GraphicQuality);
}

engine::Stream<bool> SettingController::SettingSet() {
  const GameSetting& setting = Common::Setting().SettingData;
  KeepOnDevice(setting);
  SettingSetRequest request = ConvertToRequest(setting);
  // Returns to the server what it sent: if it gave true and the device chose false, the request
  // says true.
  request.EnergySaving = _mobileCachedSettings.EnergySaving;
  request.EffectQuality = _mobileCachedSettings.EffectQuality;
  if (_cachedSettings && !IsUpdate(request)) {
    SaveCache(setting);  // what only the device keeps may have changed
    engine::ResultSubject<bool> isSaved;
    isSaved.Set(true);
    return isSaved;
  }
  // The setting is copied when sent, so changes tried before the answer arrives are not cached as
  // confirmed.
  auto isSaved =
      _settingApi->SettingSet(request).OnAnswer(*this, [this, sent = setting] { SaveCache(sent); }).IsAccepted();
  // A message leads away from where it was chosen: what was only tried there goes, too.
  isSaved.Subscribe(*this, {}, [this](const std::exception_ptr&) { TakeBack(); });
  return isSaved;
}

void SettingController::SettingSet(engine::Callback callback) {
  // Handles acceptance and refusal only; a failure is taken back by the subscription in the other
  // overload.
  SettingSet().Subscribe(*this, [=, this](bool isSaved) { isSaved ? callback() : TakeBack(); });
}

bool SettingController::IsUpdate(const SettingSetRequest& request) const {
  // Compares the response parts, so graphic quality plays no role. The cache must be filled, which
  // the caller tests first.
  const SettingResponse &before = *_cachedSettings, &after = request;
  return engine::Json::Write(before) != engine::Json::Write(after);
}

SettingController::GameSetting& SettingController::RollBack() {
  GameSetting& setting = Common::Setting().SettingData;
  // Without a cache the live settings stay as they are.
  if (_cachedSettings) setting = *_cachedSettings;
  return setting;
}

void SettingController::TakeBack() {
  // RollBack must come first: its result overwrites the preferences, and the sound and quality are
  // then applied from the restored settings.
  KeepOnDevice(RollBack());
  ApplySoundAndQuality();
}

void SettingController::ApplySoundAndQuality() {
  Common::Sound().ApplyVolume();
  Common::Data().ApplyGameQuality();
}
