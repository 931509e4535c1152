/*
 * Gives a raid world its camera for as long as it lives, fits the backdrop to the window and moves
 * between the near and the wide view. Initialization remembers the usual field of view and the
 * backdrop's usual place, and FitBackdrop works from these. The views change by camera priority
 * alone, and the brain blends between them.
 */
#include "game/raid/world/TeamRaidWorldBase.h"

#include <algorithm>
#include <cmath>

#include "engine/camera/CameraBrain.h"
#include "engine/camera/VirtualCamera.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/raid/world/TeamRaidWorldController.h"
#include "game/widgets/fit/FollowScreen.h"

namespace {

// How large the usual picture must become about that point of it, to cover this part.
float GrowthToCover(engine::Rect part, engine::Vec2 middle) {
  // Each quotient is the growth that one edge needs, and the largest covers all four. About the
  // middle (0.5, 0.5), the part from 0 to 1 needs 1, and one from -0.5 to 1.5 needs 1 / 0.5 = 2.
  // The middle must lie strictly between 0 and 1, or this divides by zero.
  return std::max({(middle.x - part.X) / middle.x, (part.Right() - middle.x) / (1 - middle.x),
                   (middle.y - part.Y) / middle.y, (part.Top() - middle.y) / (1 - middle.y)});
}

// Half of what the camera sees at distance 1: with 90 degrees it is tan 45 = 1.
float HalfHeight(const engine::VirtualCamera& camera) {
  return std::tan(camera.FieldOfView() * engine::DegreesToRadians / 2);
}

}  // namespace

void TeamRaidWorldBase::OnInitialization() {
  TeamRaidWorldController::CreateCamera(_cameraName);
  // Read before the cameras are handed to FillTallWindow, as FitBackdrop needs the unchanged value
  // to compare with.
  const float usualHeight = HalfHeight(*_zoomUpCamera);
  for (const auto& camera : SceneObject()->GetBelow<engine::VirtualCamera>(/*inactiveToo=*/true))
    FillTallWindow(*this, camera, _shown, _place);
  // Scale and position are captured once, so each fit starts from the usual ones and growth
  // doesn't add up.
  FollowScreen(*this, [=, this, scale = _backdrop->LocalScale(), position = _backdrop->LocalPosition()] {
    FitBackdrop(usualHeight, scale, position);
  });
}

// It grows about the place behind what is shown. In a tall window it ends behind the panel below.
void TeamRaidWorldBase::FitBackdrop(float usualHeight, engine::Vec3 scale, engine::Vec3 position) {
  namespace Shape = CorvaneTransformUtility;
  constexpr engine::Vec2 center{0.5f, 0.5f};
  const float height = HalfHeight(*_zoomUpCamera) / usualHeight;
  // What the camera sees, measured in usual pictures. An unchanged view gives {1, 1} and, without
  // a shift, the corner {0, 0}, so the growth is 1 about the center. A window twice as wide gives
  // {2, 1} and a corner at x = -0.5.
  const engine::Vec2 size{height * Shape::AspectRatioHeight / Shape::ScreenAspectRatioHeight(), height};
  const engine::Vec2 corner = center - engine::Scale(center + _zoomUpCamera->Shift() / 2, size);
  const float hidden = IsTallWindow() ? _place.Y * size.y : 0;
  const engine::Vec2 middle = _shown.Center();
  const float growth = GrowthToCover({corner.x, corner.y + hidden, size.x, size.y - hidden}, middle);
  const float distance = _backdrop->Position().z - _zoomUpCamera->Transform()->Position().z;
  // The size of the usual picture in world units at the backdrop's distance, which turns the
  // fractions above into a move.
  const engine::Vec2 usual = engine::Vec2{1 / Shape::AspectRatioHeight, 1} * (2 * usualHeight * distance);
  _backdrop->SetLocalScale(scale * growth);
  // Scaling moves each point away from the backdrop's center, and this takes the middle back. At
  // growth 2 a point at offset d would land at 2d, so the backdrop moves by -d.
  _backdrop->SetLocalPosition(position + engine::Vec3(engine::Scale(middle - center, usual) * (1 - growth)));
}

void TeamRaidWorldBase::OnClose() { TeamRaidWorldController::DeleteCamera(_cameraName); }

void TeamRaidWorldBase::Prefer(engine::VirtualCamera& shown, engine::VirtualCamera& other) {
  shown.SetPriority(2);
  other.SetPriority(1);
}

engine::Routine TeamRaidWorldBase::ZoomFromCut(bool isZoomUp) {
  if (engine::Ref<engine::CameraBrain> brain = TeamRaidWorldController::GetCameraBrain(_cameraName)) {
    const engine::CameraBlend curve = brain->DefaultBlend();
    brain->SetDefaultBlend(engine::CameraBlend::Cut());
    // Deliberately the opposite view: with the blend set to a cut, it becomes the start of the
    // glide below.
    isZoomUp ? ZoomDownAnimation() : ZoomUpAnimation();
    co_await engine::AfterFrames(2);  // the brain takes a change with the blend of its next update
    // Tested again, since the brain may have gone during the two frames. The old blend must be
    // back before the last change, or that would be a cut as well.
    if (brain) brain->SetDefaultBlend(curve);
  }
  isZoomUp ? ZoomUpAnimation() : ZoomDownAnimation();
}
