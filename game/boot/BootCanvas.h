#pragma once
#include "game/boot/MobileLoginApi.h"
#include "game/framework/window/MainCanvas.h"

class BootWindow;

// The canvas of the Boot scene. It logs in; its window does the rest.
class BootCanvas : public MainCanvas {
public:
  using MainCanvas::Show;
  void OnInitialization() override;
  void OnShow() override;
  // The scene has a single window, whatever code it is entered with.
  void SetTransitionCode(const std::optional<TransitionCode>&) override {}

  void Login();
  // Begins the session.
  void SetResponseData(const engine::Rec<CorvaneServer::MobileLoginResponse>& response);
  engine::Ref<::BootWindow> BootWindow();

private:
  void TakeAnswer(const engine::Rec<CorvaneServer::MobileLoginResponse>& response);
  static void AddMetaForCrashReport();
  static void TellServices(const std::string& userId);

  engine::Ref<engine::SceneObject> _manager;
  MobileLoginApi _mobileLoginApi;
  FIELDS_ON(MainCanvas, _manager)
};
