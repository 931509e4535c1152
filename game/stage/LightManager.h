#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/stage/NamedRegistry.h"

class LightStore;

// Gives the light of a name, from the scene or from the LightStore.
class LightManager : public CorvaneSingletonBehaviour<LightManager> {
public:
  LightManager();
  void OnCreate() override;

  // None when nothing provides it.
  engine::Ref<engine::Light> GetLight(const std::string& lightName);
  void ShowLight(const std::string& lightName);
  void HideLight(const std::string& lightName);
  // A hidden one too.
  void DeleteLight(const std::string& lightName);
  // The living ones that it has given.
  const std::vector<engine::Ref<engine::Light>>& LightList();

private:
  NamedRegistry<engine::Light, LightStore> _lights;
  FIELDS_ON(SingletonBehaviour)
};
