#pragma once
#include "engine/assets/AssetKitSettings.h"
#include "engine/object/Component.h"
#include "game/data/DelvoEnvironmentKind.h"
#include "game/data/fwd.h"

// Chooses the settings that the asset kit runs with. There is a record for each environment of the server.
class DelvoSetupHelper : public engine::Component {
public:
  static constexpr const char* CurrentPlatform = "Android";
  static constexpr const char* CurrentEnvironment = "Prod";  // until a login says otherwise

  void OnCreate() override;

  // Those in use; the default ones are loaded when there are none yet.
  const engine::Ref<engine::AssetKitSettings>& WindowsSettings();
  // The name of a record, which is remembered.
  std::string GetCurrentDelvoSettingsName();
  std::string GetCurrentDelvoSettingsName(CorvaneServer::DelvoEnvironmentKind environment);
  std::string GetCurrentDelvoSettingsName(const std::string& environment);
  std::string GetCurrentDelvoSettingsName(const std::string& platform, const std::string& environment);
  static std::string GetEnvironmentName(CorvaneServer::DelvoEnvironmentKind environment);
  static engine::Ref<engine::AssetKitSettings> LoadDelvoSettings(const std::string& path);
  // True when the kit is to be set up again with another record.
  bool SetDelvoSettings(CorvaneServer::DelvoEnvironmentKind environment, int version);
  const engine::Ref<engine::AssetKitSettings>& Settings() const { return _settings; }

private:
  engine::Ref<engine::AssetKitSettings> _settings;
  std::string _loadedDelvoSettingsName;
  FIELDS(_settings)
};
