/*
 * Turns its object anew in each frame, so a moved or replaced target needs no further call.
 */
#include "game/stage/camera/CameraLookAt.h"

#include "engine/render/Camera.h"

REGISTER(CameraLookAt);

void CameraLookAt::OnInitialization() {
  engine::EveryFrame().Subscribe(*this, [this] {
    if (_lookAt) Transform()->LookAt(_lookAt);
  });
}

engine::Ref<engine::Camera> CameraLookAt::Camera() const { return SceneObject()->Get<engine::Camera>(); }
