#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/home/world/camera/HomeCameraWorkSetting.h"

// The resting view, which turns a little after the pointer.
class HomeCursorMoveCameraController : public ControllerBase {
public:
  void OnInitialization() override;

  void LoadSetting(const HomeCameraWorkSetting::CursorMoveCameraSetting& setting);
  // Its very edge does not count.
  static bool IsCursorInScreen();

private:
  void TakeView();
  // 0 to 1 from the lower left of the screen.
  void AimAt(engine::Vec2 place);

  engine::Ref<engine::VirtualCamera> _cursorMoveCamera;
  engine::Ref<engine::Camera> _mainCameraCopy;
  engine::Ref<engine::Transform> _lookAt;
  std::optional<HomeCameraWorkSetting::CursorMoveCameraSetting> _setting;
  engine::Ref<HomeBackgroundController> _backgroundController;
  FIELDS_ON(ControllerBase, _cursorMoveCamera, _mainCameraCopy, _lookAt)
};
