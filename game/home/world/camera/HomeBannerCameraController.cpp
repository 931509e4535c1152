#include "game/home/world/camera/HomeBannerCameraController.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/render/Camera.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/camera/StageView.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(HomeBannerCameraController);

void HomeBannerCameraController::OnInitialization() {
  auto window = engine::As<HomeWindow>(RootWindow);
  if (!window) return;
  engine::Ref<HomeBackgroundController> stage = window->HomeBackgroundController();
  stage->IsReadyAsObservable().Subscribe(*this, [this, stage] {
    stage->ReplaceInformCameraSettings(_informationCameraCopy);
    TakeStageView(_informationCamera, *_informationCameraCopy);
    constexpr engine::Rect board{0.115f, 0.02f, 0.82f, 0.97f}, place{0.01f, 0.1f, 0.98f, 0.85f};
    FillTallWindow(*this, _informationCamera, board, place);
  });
}
