#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/home/fwd.h"

// The first window after the start: from here the player goes everywhere. It is lazy, so that its parts can ask it for
// each other while they are made.
class HomeWindow : public WindowBase {
public:
  static constexpr float StartDelay = 0.5f;  // seconds from the readiness of its parts to the window and the sequence

  void OnInitialization() override;
  void OnShow() override { SetHomeLight(); }
  void OnClose() override;
  // Closes the drawer or the chat; else leads out of the game, if the player agrees.
  void Return() override;

  engine::Ref<::HomeData> HomeData();
  engine::Ref<::LoginBonusData> LoginBonusData();
  engine::Ref<::HomeApiController> HomeApiController();
  engine::Ref<::SkitController> SkitController();
  engine::Ref<::HomeController> HomeController();
  engine::Ref<::HomeBackgroundController> HomeBackgroundController();
  engine::Ref<::CharacterSelectionController> CharacterSelectionController();
  engine::Ref<::HomeScreen> HomeScreen();
  engine::Ref<::HomePopupScreen> HomePopupScreen();

private:
  engine::Routine WaitForReady();
  void SetHomeLight();

  engine::Vec3 _homeLighPos{10, -15, 0};  // angles, from the camera's
  FIELDS_ON(WindowBase, _homeLighPos)
};
