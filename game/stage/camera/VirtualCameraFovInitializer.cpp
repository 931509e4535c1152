#include "game/stage/camera/VirtualCameraFovInitializer.h"

#include "engine/camera/VirtualCamera.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(VirtualCameraFovInitializer);

void VirtualCameraFovInitializer::OnInitialization() {
  _initFov = VirtualCamera()->FieldOfView();
  FollowScreen(*this, [this] { CorvaneTransformUtility::IsPortrait() ? SetPortraitFov() : SetWebGlCamera(); });
}

engine::Ref<engine::VirtualCamera> VirtualCameraFovInitializer::VirtualCamera() const {
  return SceneObject()->Get<engine::VirtualCamera>();
}

engine::Vec3 VirtualCameraFovInitializer::LookAtPosition() {
  if (auto target = VirtualCamera()->LookAt()) _lookAtPosition = target->Position();
  return _lookAtPosition;
}

void VirtualCameraFovInitializer::SetPortraitFov() {
  if (!CorvaneTransformUtility::IsPortrait()) return;
  float tallness = CorvaneTransformUtility::ScreenAspectRatioHeight() / CorvaneTransformUtility::AspectRatioHeight;
  VirtualCamera()->SetFieldOfView(_cameraFovRatio * tallness * _initFov);
}

void VirtualCameraFovInitializer::SetWebGlCamera() { VirtualCamera()->SetFieldOfView(_initFov); }
