#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/stage/NamedRegistry.h"

class CameraStore;

// Gives the camera of a name, from the scene or from the CameraStore.
class CameraManager : public CorvaneSingletonBehaviour<CameraManager> {
public:
  CameraManager();
  void OnCreate() override;

  // None when nothing provides it.
  engine::Ref<engine::Camera> GetCamera(const std::string& cameraName);
  void ShowCamera(const std::string& cameraName);
  void HideCamera(const std::string& cameraName);
  // Whether an active one stands in the scene; makes none.
  bool ExistCamera(const std::string& cameraName);
  // Only one that exists in that sense.
  void DeleteCamera(const std::string& cameraName);
  void DeleteCamera(const engine::Ref<engine::Camera>& camera);

private:
  NamedRegistry<engine::Camera, CameraStore> _cameras;
  FIELDS_ON(SingletonBehaviour)
};
