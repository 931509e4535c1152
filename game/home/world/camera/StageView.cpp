#include "game/home/world/camera/StageView.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "game/widgets/fit/FollowScreen.h"

void TakeStageView(engine::Component& owner, const engine::Ref<engine::VirtualCamera>& camera, engine::Camera& view) {
  camera->Transform()->SetPosition(view.Transform()->Position());
  camera->Transform()->SetRotation(view.Transform()->Rotation());
  view.SetEnabled(false);
  camera->SetFieldOfView(view.FieldOfView());
  KeepWidthInView(owner, camera);
}
