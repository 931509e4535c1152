#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/home/world/camera/HomeCameraSettings.h"

// Gives the main camera a brain, for which the resting view, the view of the board and the flights compete.
class HomeCameraWorkController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  // Seconds to the board and back.
  float CameraWorkBlendTime() const { return _cameraWorkBlendTime; }
  void LoadSetting(const std::string& place);
  void ActiveBannerCameraController(bool active, float blendTime);
  void SetRandomFlyThroughKind();

private:
  void Apply(const HomeCameraSettings::HomeCameraSetting& setting);

  engine::Ref<HomeCursorMoveCameraController> _cursorMoveCameraController;
  engine::Ref<HomeBannerCameraController> _bannerCameraController;
  engine::Ref<HomeCameraSettings> _settings;
  engine::Ref<HomeFlyThroughCameraController> _flyThroughCameraController;  // none without its template
  engine::Ref<engine::CameraBrain> _brain;
  float _cameraWorkBlendTime = 0;
  FIELDS_ON(ControllerBase, _cursorMoveCameraController, _bannerCameraController, _settings)
};
