#include "game/home/world/camera/HomeBannerCameraController.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/camera/StageView.h"

REGISTER(HomeBannerCameraController);

void HomeBannerCameraController::OnInitialization() {
  auto window = engine::As<HomeWindow>(RootWindow);
  if (!window) return;
  engine::Ref<HomeBackgroundController> stage = window->HomeBackgroundController();
  stage->IsReadyAsObservable().Subscribe(*this, [this, stage] {
    stage->ReplaceInformCameraSettings(_informationCameraCopy);
    TakeStageView(*this, _informationCamera, *_informationCameraCopy);
  });
}
