#include "game/raid/world/TeamRaidWorldBase.h"

#include <algorithm>
#include <cmath>

#include "engine/camera/CameraBrain.h"
#include "engine/camera/VirtualCamera.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/raid/world/TeamRaidWorldController.h"
#include "game/widgets/fit/FollowScreen.h"

void TeamRaidWorldBase::OnInitialization() {
  TeamRaidWorldController::CreateCamera(_cameraName);
  for (const auto& camera : SceneObject()->GetBelow<engine::VirtualCamera>(/*inactiveToo=*/true))
    FillTallWindow(*this, camera, _shown, _place);
  FollowScreen(*this, [this, scale = _backdrop->LocalScale()] {
    float wideness = CorvaneTransformUtility::AspectRatioHeight / CorvaneTransformUtility::ScreenAspectRatioHeight();
    _backdrop->SetLocalScale(scale * (std::max(wideness, 1 / wideness) * (1 + std::abs(_zoomUpCamera->Shift().y))));
  });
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
    isZoomUp ? ZoomDownAnimation() : ZoomUpAnimation();
    co_await engine::AfterFrames(2);  // the brain takes a change with the blend of its next update
    if (brain) brain->SetDefaultBlend(curve);
  }
  isZoomUp ? ZoomUpAnimation() : ZoomDownAnimation();
}
