/*
 * Chooses the asset settings by a name put together from platform and environment, such as
 * "DelvoAndroidProdSettings", and loads them from the resources. The asset kit fetches them
 * through a callback when it is set up; SetDelvoSettings exchanges them later and tells whether
 * anything changed.
 */
#include "game/data/DelvoSetupHelper.h"

#include "engine/assets/AssetKit.h"
#include "game/core/LogUtility.h"

using CorvaneServer::DelvoEnvironmentKind;

void DelvoSetupHelper::OnCreate() {
  engine::AssetKit::SetLogFilter(engine::LogLevel::Error);
  engine::AssetKit::SetBeforeSetUp(
      [self = engine::Ref(this)] { return self ? self->WindowsSettings() : engine::Ref<engine::AssetKitSettings>(); });
}

const engine::Ref<engine::AssetKitSettings>& DelvoSetupHelper::WindowsSettings() {
  // Loaded on first use and then kept until SetDelvoSettings replaces them.
  if (!_settings) _settings = LoadDelvoSettings(GetCurrentDelvoSettingsName());
  return _settings;
}

std::string DelvoSetupHelper::GetCurrentDelvoSettingsName() { return GetCurrentDelvoSettingsName(CurrentEnvironment); }
std::string DelvoSetupHelper::GetCurrentDelvoSettingsName(DelvoEnvironmentKind environment) {
  return GetCurrentDelvoSettingsName(GetEnvironmentName(environment));
}
std::string DelvoSetupHelper::GetCurrentDelvoSettingsName(const std::string& environment) {
  return GetCurrentDelvoSettingsName(CurrentPlatform, environment);
}
std::string DelvoSetupHelper::GetCurrentDelvoSettingsName(const std::string& platform, const std::string& environment) {
  // Building a name also records it as the current one, whichever overload was called.
  return _loadedDelvoSettingsName = "Delvo" + platform + environment + "Settings";
}

std::string DelvoSetupHelper::GetEnvironmentName(DelvoEnvironmentKind environment) {
  std::string name = engine::NameOf(environment);
  // Values without a name, such as 0 or 5, count as Dev.
  return name.empty() ? engine::NameOf(DelvoEnvironmentKind::Dev) : name;
}

engine::Ref<engine::AssetKitSettings> DelvoSetupHelper::LoadDelvoSettings(const std::string& path) {
  auto settings = engine::Resources::Load<engine::AssetKitSettings>(path);
  if (!settings) LogUtility::LogError("no settings " + path);
  return settings;
}

bool DelvoSetupHelper::SetDelvoSettings(DelvoEnvironmentKind environment, int) {
  // Must be read before the new name is built, which overwrites the field; otherwise both would be
  // equal and no change would ever be seen.
  std::string old = _loadedDelvoSettingsName;
  std::string name = GetCurrentDelvoSettingsName(environment);
  if (name == old) return false;
  _settings = LoadDelvoSettings(name);
  return true;
}

REGISTER(DelvoSetupHelper);
