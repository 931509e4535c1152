/*
 * Serves lights by name through one NamedRegistry, which reuses a known light before it searches
 * the scene or copies a template.
 */
#include "game/stage/LightManager.h"

#include "engine/render/Light.h"
#include "game/core/define/Name.h"
#include "game/stage/LightStore.h"

REGISTER(LightManager);

LightManager::LightManager() : _lights(Define::Name::Light::LightStore, &LightStore::LightStoreList) {}

void LightManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

engine::Ref<engine::Light> LightManager::GetLight(const std::string& lightName) { return _lights.Get(lightName); }
void LightManager::ShowLight(const std::string& lightName) { _lights.SetActive(lightName, true); }
void LightManager::HideLight(const std::string& lightName) { _lights.SetActive(lightName, false); }
// The lookup goes through GetLight() to reach hidden lights; a light that exists only as a
// template is copied and destroyed again.
void LightManager::DeleteLight(const std::string& lightName) { _lights.Delete(GetLight(lightName)); }
const std::vector<engine::Ref<engine::Light>>& LightManager::LightList() { return _lights.Given(); }
