#pragma once
#include "game/framework/window/WindowBase.h"

class RoomCameraController;
class RoomController;
class RoomData;
class RoomScreen;

// One character alone, who can be dressed, turned and touched.
class RoomWindow : public WindowBase {
public:
  using WindowBase::Hide;

  void OnInitialization() override;
  void OnShow() override;
  // Only the interface goes: she stays, with the button that brings it back.
  void Hide() override;
  void Return() override;

  engine::Ref<::RoomController> RoomController();
  engine::Ref<::RoomCameraController> RoomCameraController();
  engine::Ref<::RoomData> RoomData();
  engine::Ref<::RoomScreen> RoomScreen();

  FIELDS_ON(WindowBase)
};
