#include "game/home/world/camera/StageView.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "game/widgets/fit/FollowScreen.h"

void TakeStageView(const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view) {
  camera->Transform()->SetPosition(view.Transform()->Position());
  camera->Transform()->SetRotation(view.Transform()->Rotation());
  view.SetEnabled(false);
  camera->SetFieldOfView(view.FieldOfView());
}

void KeepCompanyInView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera) {
  constexpr engine::Rect company{0.06f, 0.2f, 0.72f, 0.66f}, free{0.05f, 0.17f, 0.93f, 0.42f};
  FillTallWindow(owner, camera, company, free);
}
