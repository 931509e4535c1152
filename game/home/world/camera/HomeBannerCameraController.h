#pragma once
#include "game/framework/component/ControllerBase.h"

// The view of the notice board. While it is shown it outranks the resting one.
class HomeBannerCameraController : public ControllerBase {
public:
  void OnInitialization() override;

private:
  engine::Ref<engine::Camera> _informationCameraCopy;
  engine::Ref<engine::VirtualCamera> _informationCamera;
  FIELDS_ON(ControllerBase, _informationCameraCopy, _informationCamera)
};
