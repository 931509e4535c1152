#pragma once
#include <memory>
#include <optional>

#include "game/data/SettingManager.h"
#include "game/framework/component/ControllerBase.h"

// Fetches and saves the settings. Quality and energy saving belong to the device: the server keeps what it has, the
// device's own are preferences.
class SettingController : public ControllerBase {
public:
  using GameSetting = SettingManager::GameSetting;

  SettingController();
  ~SettingController() override;

  // From the server, later from the copy that it last confirmed.
  engine::Stream<GameSetting> SettingGet();
  // True when saved or unchanged, false when the server refused and the player goes on. It fails when she is led
  // elsewhere; then the settings are as last saved.
  engine::Stream<bool> SettingSet();
  // The callback comes once they are saved; after a refusal the settings are as before.
  void SettingSet(engine::Callback callback);
  static void KeepOnDevice(const GameSetting& setting);
  // Back to the last confirmed copy, if any.
  GameSetting& RollBack();
  void ApplySoundAndQuality();
  // Keeps a copy as the confirmed one.
  const GameSetting& SaveCache(const GameSetting& setting);

  // A GameSetting is such a response too.
  static CorvaneServer::SettingSetRequest ConvertToRequest(const CorvaneServer::SettingResponse& setting);
  // With a graphic quality of 0, which the server does not know.
  static GameSetting ConvertToGameSetting(const CorvaneServer::SettingSetRequest& request);

private:
  void TakeBack();
  bool IsUpdate(const CorvaneServer::SettingSetRequest& request) const;
  void TakeAnswer(const engine::Rec<CorvaneServer::SettingResponse>& answer);

  std::unique_ptr<SettingApi> _settingApi;
  std::optional<GameSetting> _cachedSettings;              // as last fetched or confirmed
  CorvaneServer::SettingSetRequest _mobileCachedSettings;  // as fetched
  FIELDS_ON(ControllerBase)
};
