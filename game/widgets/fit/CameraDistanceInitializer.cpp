/*
 * Moves a camera back once, at the start, by a factor that grows with the screen's height for its
 * width.
 */
#include "game/widgets/fit/CameraDistanceInitializer.h"

#include "game/core/CorvaneTransformUtility.h"

void CameraDistanceInitializer::OnStart() {
  using namespace CorvaneTransformUtility;
  if (!IsPortrait()) return;
  // At 2048x1536 this is 1.1 * 0.75 / 0.5624, about 1.467, so 10 units become 14.67.
  float factor = _cameraDistanceRatio * ScreenAspectRatioHeight() / AspectRatioHeight;
  engine::Transform& camera = *Transform();
  if (!_target) {
    engine::Vec3 place = camera.LocalPosition();
    return camera.SetLocalPosition({place.x, place.y, place.z * factor});
  }
  engine::Vec3 ahead = camera.Forward();
  // Only the depth along the view counts, so the camera ends up straight behind the target,
  // whatever its sideways offset was.
  float distance = std::abs(Dot(_target->Position() - camera.Position(), ahead));
  camera.SetPosition(_target->Position() - ahead * (distance * factor));
}

REGISTER(CameraDistanceInitializer);
