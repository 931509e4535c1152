#pragma once
#include "game/stage/events/StageEventParams.h"

// Receivers that lend the stage's places, cameras and light to the game. Those cameras and that light are only copied
// from: in the layout they are not enabled.
namespace Corvane::BackgroundCore3d {

namespace Util {
// Nothing when either is missing.
void ReplaceCameraSettings(const engine::Ref<engine::Camera>& target, const engine::Ref<engine::Camera>& source);
}  // namespace Util

class AttachTransformReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  std::vector<engine::Ref<engine::Transform>> _targetTransforms;  // found by their names
  FIELDS_ON(StageEventReceiver, _targetTransforms)
};

class HomeLookAtTransformReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  std::vector<engine::Ref<engine::Transform>> _targetTransforms;
  FIELDS_ON(StageEventReceiver, _targetTransforms)
};

class ReplaceCameraSettingsReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::Camera> _camera;
  FIELDS_ON(StageEventReceiver, _camera)
};

class ReplaceInformationCameraSettingsReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::Camera> _camera;
  FIELDS_ON(StageEventReceiver, _camera)
};

class ReplaceCharacterLightReceiver : public StageEventReceiver {
public:
  void OnCreate() override;

private:
  engine::Ref<engine::Light> _characterLight;
  FIELDS_ON(StageEventReceiver, _characterLight)
};

}  // namespace Corvane::BackgroundCore3d
