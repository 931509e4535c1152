#include "game/home/world/camera/StageView.h"

#include <cmath>

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

void TakeStageView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view) {
  camera->Transform()->SetPosition(view.Transform()->Position());
  camera->Transform()->SetRotation(view.Transform()->Rotation());
  view.SetEnabled(false);
  FollowScreen(owner, [camera, half = view.FieldOfView() / 2 * engine::DegreesToRadians] {
    namespace Shape = CorvaneTransformUtility;
    float height = std::max(Shape::ScreenAspectRatioHeight() / Shape::AspectRatioHeight, 1.0f);
    camera->SetFieldOfView(2 * std::atan(std::tan(half) * height) / engine::DegreesToRadians);
  });
}
