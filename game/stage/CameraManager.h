#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

class CameraStore;

// Gives the camera of a name: one that it has given before, one of that name in the scene, else a new one. It sees only
// cameras of the active scene and those kept across scenes: while scenes change, two of a name may live.
class CameraManager : public CorvaneSingletonBehaviour<CameraManager> {
public:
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
  engine::Ref<engine::Camera> FindInScene(const std::string& cameraName);
  engine::Ref<engine::Camera> Make(const std::string& cameraName);

  engine::Ref<CameraStore> _cameraStore;
  std::vector<engine::Ref<engine::Camera>> _cameraList;
  FIELDS_ON(SingletonBehaviour)
};
