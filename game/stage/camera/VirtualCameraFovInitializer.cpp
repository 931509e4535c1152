/*
 * Fits a virtual camera to the window, at the start and through FollowScreen later on. Fit chooses
 * between the tall place, the widened field and the authored one, working from values saved at the
 * start, so that repeated fits don't add up.
 */
#include "game/stage/camera/VirtualCameraFovInitializer.h"

#include "engine/camera/VirtualCamera.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(VirtualCameraFovInitializer);

void VirtualCameraFovInitializer::OnInitialization() {
  _initFov = VirtualCamera()->FieldOfView();
  _initPosition = Transform()->LocalPosition();
  _initEuler = Transform()->LocalEuler();
  FollowScreen(*this, [this] { Fit(); });
}

void VirtualCameraFovInitializer::Fit() {
  constexpr float slim = 1.1f;  // from here on the sides are nearer than the bars above and below
  // Without a tall field of view, a tall window is treated like the others.
  const bool hasTallPlace = _tallFieldOfView > 0 && IsTallWindow();
  Transform()->SetLocalPosition(hasTallPlace ? _tallPosition : _initPosition);
  Transform()->SetLocalEuler(hasTallPlace ? _tallEuler : _initEuler);
  // A drop of 0.2 shifts by -0.2, unless the lower part is to stay free.
  VirtualCamera()->SetShift({0, hasTallPlace && !_hasRoomBelow ? -_tallDrop : 0});
  if (hasTallPlace) return VirtualCamera()->SetFieldOfView(WidthKeepingFieldOfView(_tallFieldOfView, slim));
  CorvaneTransformUtility::IsPortrait() ? SetPortraitFov() : SetWebGlCamera();
}

void VirtualCameraFovInitializer::LeaveRoomBelow(bool isLeft) {
  _hasRoomBelow = isLeft;
  Fit();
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
  // A 4:3 window has 0.75; over a layout of 0.5624 that gives 1.33 times the field.
  float tallness = CorvaneTransformUtility::ScreenAspectRatioHeight() / CorvaneTransformUtility::AspectRatioHeight;
  VirtualCamera()->SetFieldOfView(_cameraFovRatio * tallness * _initFov);
}

void VirtualCameraFovInitializer::SetWebGlCamera() { VirtualCamera()->SetFieldOfView(_initFov); }
