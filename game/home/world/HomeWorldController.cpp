/*
 * Starts the four parts of the home world, reports ready once they all are, and hands each outside
 * call to the part that does the work. It keeps no state of its own beyond the references, so
 * timing and results are those of the parts.
 */
#include "game/home/world/HomeWorldController.h"

#include "game/home/world/HomePuppetController.h"
#include "game/home/world/board/HomeBannerController.h"
#include "game/home/world/camera/HomeCameraWorkController.h"
#include "game/services/login/LoginBonusController.h"

REGISTER(HomeWorldController);

void HomeWorldController::OnInitialization() {
  const engine::Ref<ControllerBase> parts[] = {_cameraWorkController, _homeBannerController, _loginBonusController,
                                               _homePuppetController};
  std::vector<engine::Stream<bool>> readiness;
  for (auto& part : parts) {
    // The root has to be set before Initialization: HomeBannerController looks for its window
    // there, and without one it returns before it reports ready, which would hold back the whole
    // world.
    part->SetParentAndRoot(*this);
    part->Initialization();
    readiness.push_back(part->IsReadyAsObservable());
  }
  engine::WhenAll(readiness).Subscribe(*this, [this] { SetIsReady(true); });
}

// The camera controller gets no Show from here, only the other three do; OnClose closes all four,
// the cameras last.
void HomeWorldController::OnShow() {
  _loginBonusController->Show();
  _homeBannerController->Show();
  _homePuppetController->Show();
}

void HomeWorldController::OnClose() {
  _loginBonusController->Close();
  _homeBannerController->Close();
  _homePuppetController->Close();
  _cameraWorkController->Close();
}

float HomeWorldController::CameraWorkBlendTime() const { return _cameraWorkController->CameraWorkBlendTime(); }

void HomeWorldController::LoadCameraSetting(const std::string& place) { _cameraWorkController->LoadSetting(place); }

void HomeWorldController::ActiveBannerCameraController(bool active, float blendTime) {
  _cameraWorkController->ActiveBannerCameraController(active, blendTime);
}

void HomeWorldController::SetRandomFlyThroughKind() { _cameraWorkController->SetRandomFlyThroughKind(); }

void HomeWorldController::GetInitializationSpeakAction() { _homePuppetController->GetInitializationSpeakAction(); }

void HomeWorldController::ShowPuppets() { _homePuppetController->ShowPuppets(); }

void HomeWorldController::HidePuppets() { _homePuppetController->HidePuppets(); }

void HomeWorldController::SetCharacterBySelectPanel(
    const std::vector<engine::Rec<CorvaneServer::HomeSceneCharacterResponse>>& characters, engine::Callback callback) {
  // The callback is moved on, so it belongs to the puppet controller from here.
  _homePuppetController->SetCharacterBySelectPanel(characters, std::move(callback));
}
