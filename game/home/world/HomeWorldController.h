/*
 * Gives the home scene one point of access to its cameras, banner board, login bonus and
 * characters. Callers must wait until it is ready before they rely on the parts.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/net/records/fwd.h"

// Cameras, banner board, login bonus and characters of home. Ready when all four are.
class HomeWorldController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  // The leading colons are needed because the method has the same name as the class and hides it
  // in this scope.
  engine::Ref<::HomeBannerController> HomeBannerController() const { return _homeBannerController; }
  engine::Ref<::LoginBonusController> LoginBonusController() const { return _loginBonusController; }

  float CameraWorkBlendTime() const;
  void LoadCameraSetting(const std::string& place);
  void ActiveBannerCameraController(bool active, float blendTime);
  void SetRandomFlyThroughKind();

  void GetInitializationSpeakAction();
  void ShowPuppets();
  void HidePuppets();
  void SetCharacterBySelectPanel(const std::vector<engine::Rec<CorvaneServer::HomeSceneCharacterResponse>>& characters,
                                 engine::Callback callback);

private:
  // All four must be set before OnInitialization, which uses them without a null check.
  engine::Ref<HomeCameraWorkController> _cameraWorkController;
  engine::Ref<::HomeBannerController> _homeBannerController;
  engine::Ref<::LoginBonusController> _loginBonusController;
  engine::Ref<HomePuppetController> _homePuppetController;
  FIELDS_ON(ControllerBase, _cameraWorkController, _homeBannerController, _loginBonusController, _homePuppetController)
};
