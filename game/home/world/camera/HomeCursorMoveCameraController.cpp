#include "game/home/world/camera/HomeCursorMoveCameraController.h"

#include "engine/camera/VirtualCamera.h"
#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "game/home/HomeWindow.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/camera/StageView.h"

REGISTER(HomeCursorMoveCameraController);

namespace {

engine::Vec2 PointerShare() {
  engine::Vec2 pixels = engine::Input::PointerPosition();
  return {pixels.x / static_cast<float>(engine::Screen::Width()),
          pixels.y / static_cast<float>(engine::Screen::Height())};
}

}  // namespace

void HomeCursorMoveCameraController::OnInitialization() {
  auto window = engine::As<HomeWindow>(RootWindow);
  if (!window) return;
  _backgroundController = window->HomeBackgroundController();
  engine::EveryFrame().Subscribe(*this, [this] {
    if (_setting && IsCursorInScreen()) AimAt(PointerShare());
  });
}

void HomeCursorMoveCameraController::LoadSetting(const HomeCameraWorkSetting::CursorMoveCameraSetting& setting) {
  _setting = setting;
  if (_backgroundController) _backgroundController->IsReadyAsObservable().Subscribe(*this, [this] { TakeView(); });
}

void HomeCursorMoveCameraController::TakeView() {
  _backgroundController->ReplaceCameraSettings(_mainCameraCopy);
  TakeStageView(_cursorMoveCamera, *_mainCameraCopy);
  KeepCompanyInView(*this, _cursorMoveCamera);
  _cursorMoveCamera->SetLookAt(_lookAt);
  _cursorMoveCamera->SetDampX(_setting->MoveDamping);
  _cursorMoveCamera->SetDampY(_setting->MoveDamping);
  AimAt({0.5f, 0.5f});
}

bool HomeCursorMoveCameraController::IsCursorInScreen() {
  engine::Vec2 place = PointerShare();
  return place.x > 0 && place.x < 1 && place.y > 0 && place.y < 1;
}

void HomeCursorMoveCameraController::AimAt(engine::Vec2 place) {
  _lookAt->SetPosition({_lookAt->Position().x,
                        engine::Lerp(_setting->LookAtBottomPosY, _setting->LookAtTopPosY, place.y),
                        engine::Lerp(_setting->LookAtLeftPosZ, _setting->LookAtRightPosZ, place.x)});
}
