#include "game/framework/window/WindowBase.h"

#include "engine/input/Input.h"
#include "engine/services/CrashReporter.h"
#include "engine/stream/Sources.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"

namespace {

constexpr float BackKeyRest = 1.8f;  // seconds in which a second press does nothing

}  // namespace

void WindowBase::Initialization() {
  if (Initialized) return;
  engine::CrashReporter::Breadcrumb(SceneObject()->Name());
  DataShelf.Parent = *this;
  ControllerShelf.Parent = *this;
  RootWindow = *this;
  FileTemplates(_dataHolder, _dataDict, DataShelf);
  FileTemplates(_controllerHolder, _controllerDict, ControllerShelf);
  ScreenBase::Initialization();
}

void WindowBase::Close() {
  DataShelf.CloseAllBook();
  ControllerShelf.CloseAllBook();
  ScreenBase::Close();
}

engine::Ref<DataBase> WindowBase::GetData(const std::string& dataName) {
  return FindChild(dataName, _dataDict, DataShelf);
}

engine::Ref<ControllerBase> WindowBase::GetController(const std::string& controllerName) {
  return FindChild(controllerName, _controllerDict, ControllerShelf);
}

void WindowBase::SetReturn() {
  Common::MainCanvas().Edge()->OnBackAsObservable().Subscribe(*this, [this] {
    if (!Common::Window().IsCovered(*this)) Return();
  });
  SetAndroidBackKey();
}

void WindowBase::SetAndroidBackKey() {
  engine::EveryFrame().Subscribe(*this, [this] {
    bool isPressed = engine::Input::KeyDown(engine::Key::Escape);
    if (!isPressed || Common::PopUp().IsOpen() || Common::Ui().PlayingGuide.Value()) return;
    if (!EnableBackKey || Server::Connecting() || Common::Window().IsCovered(*this)) return;
    Common::MainCanvas().Edge()->HideGlobalPanels();
    Return();
    EnableBackKey = false;
    engine::Timer(BackKeyRest).Subscribe(*this, [this] { EnableBackKey = true; });
  });
}
