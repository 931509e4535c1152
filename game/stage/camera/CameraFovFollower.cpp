/*
 * Copies the field of view of another camera at the start and at each change.
 */
#include "game/stage/camera/CameraFovFollower.h"

#include "engine/render/Camera.h"

REGISTER(CameraFovFollower);

void CameraFovFollower::OnInitialization() {
  if (!_followCamera) return;
  Camera()->SetFieldOfView(_followCamera->FieldOfView());
  engine::WhenChanged([this] {
    // Once the followed camera is gone this reads its own value, so the last angle stays.
    return (_followCamera ? _followCamera : Camera())->FieldOfView();
  }).Subscribe(*this, [this](float degrees) { Camera()->SetFieldOfView(degrees); });
}

engine::Ref<engine::Camera> CameraFovFollower::Camera() const { return SceneObject()->Get<engine::Camera>(); }
