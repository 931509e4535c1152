#include "game/home/world/camera/HomeCameraWorkController.h"

#include "engine/camera/CameraBrain.h"
#include "engine/render/Camera.h"
#include "game/core/define/Name.h"
#include "game/core/define/Timeline.h"
#include "game/framework/Common.h"
#include "game/home/world/camera/HomeBannerCameraController.h"
#include "game/home/world/camera/HomeCursorMoveCameraController.h"
#include "game/home/world/camera/HomeFlyThroughCameraController.h"
#include "game/stage/CameraManager.h"

REGISTER(HomeCameraWorkController);

void HomeCameraWorkController::OnInitialization() {
  engine::SceneObject& camera = *Common::Camera().GetCamera(Define::Name::Camera::Main)->SceneObject();
  _brain = camera.Get<engine::CameraBrain>();
  if (!_brain) _brain = camera.Add<engine::CameraBrain>();
  _cursorMoveCameraController->SetParentAndRoot(*this);
  _cursorMoveCameraController->Initialization();
  _bannerCameraController->SetParentAndRoot(*this);
  _bannerCameraController->Initialization();

  TemplateUtility::LoadAsyncAsset<HomeFlyThroughCameraController>(Define::Timeline::FlyThroughCameraTimeline)
      .Subscribe(
          *this,
          [this](const auto& source) {
            _flyThroughCameraController = AddCorvaneBehaviour(source, Transform());
            SetIsReady(true);
          },
          [this](std::exception_ptr) {
            LogUtility::LogError("FlyThroughCameraTimelineが存在しない");
            SetIsReady(true);
          });
}

// At once: when home is opened anew, the next controller looks for a brain in this very frame.
void HomeCameraWorkController::OnClose() { engine::DestroyNow(_brain); }

void HomeCameraWorkController::LoadSetting(const std::string& place) {
  IsReadyAsObservable().Subscribe(*this, [this, place] { Apply(_settings->GetHomeCameraSetting(place)); });
}

void HomeCameraWorkController::Apply(const HomeCameraSettings::HomeCameraSetting& setting) {
  _cursorMoveCameraController->LoadSetting(setting.CameraSetting->CursorMoveSetting());
  _cameraWorkBlendTime = setting.CameraSetting->CameraWorkTime();
  if (_flyThroughCameraController) _flyThroughCameraController->Setup(_brain, setting.FlyThroughStore);
}

void HomeCameraWorkController::ActiveBannerCameraController(bool active, float blendTime) {
  _brain->SetDefaultBlend({.Seconds = blendTime});
  _bannerCameraController->SetVisible(active);
}

void HomeCameraWorkController::SetRandomFlyThroughKind() {
  if (_flyThroughCameraController) _flyThroughCameraController->SetRandomFlyThroughKind();
}
