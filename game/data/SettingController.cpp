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
SettingController::~SettingController() = default;

engine::Stream<SettingController::GameSetting> SettingController::SettingGet() {
  engine::ResultSubject<GameSetting> setting;
  if (_cachedSettings) {
    setting.Set(RollBack());
    return setting;
  }
  _settingApi->SettingGet().Subscribe(*this, [=, this](const ApiResult<>& result) mutable {
    TakeAnswer(result.Response->SettingResponse);
    setting.Set(Common::Setting().SettingData);
  });
  return setting;
}

// Without a record the defaults stay: an empty one would mean silence.
void SettingController::TakeAnswer(const engine::Rec<SettingResponse>& answer) {
  GameSetting& setting = Common::Setting().SettingData;
  if (answer.Has()) static_cast<SettingResponse&>(setting) = *answer;
  static_cast<SettingResponse&>(_mobileCachedSettings) = setting;
  const PlayerPrefsManager& device = Common::PlayerPrefs();
  setting.EnergySaving = device.EnergySaving();
  setting.EffectQuality = device.EffectQuality();
  setting.GraphicQuality = device.GraphicQuality();
  _cachedSettings = setting;
}

engine::Stream<bool> SettingController::SettingSet() {
  const GameSetting& setting = Common::Setting().SettingData;
  PlayerPrefsManager& device = Common::PlayerPrefs();
  device.SetEnergySaving(setting.EnergySaving);
  device.SetEffectQuality(setting.EffectQuality);
  device.SetGraphicQuality(setting.GraphicQuality);

  SettingSetRequest request{setting};
  request.EnergySaving = _mobileCachedSettings.EnergySaving;
  request.EffectQuality = _mobileCachedSettings.EffectQuality;
  engine::ResultSubject<bool> isSaved;
  if (_cachedSettings && !IsUpdate(request)) {
    isSaved.Set(true);
    return isSaved;
  }
  _settingApi->SettingSet(request).Subscribe(*this, [=, this]() mutable {
    _cachedSettings = Common::Setting().SettingData;
    isSaved.Set(true);
  });
  return isSaved;
}

void SettingController::SettingSet(engine::Callback callback) {
  SettingSet().Subscribe(*this, [callback] { callback(); });
}

bool SettingController::IsUpdate(const SettingSetRequest& request) const {
  const SettingResponse &before = *_cachedSettings, &after = request;
  return engine::Json::Write(before) != engine::Json::Write(after);
}

SettingController::GameSetting& SettingController::RollBack() {
  GameSetting& setting = Common::Setting().SettingData;
  if (_cachedSettings) setting = *_cachedSettings;
  return setting;
}

void SettingController::ApplySoundAndQuality() {
  Common::Sound().ApplyVolume();
  Common::Data().ApplyGameQuality();
}
