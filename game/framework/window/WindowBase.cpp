#include "game/framework/window/WindowBase.h"

#include "engine/input/Input.h"
#include "engine/render/Screen.h"
#include "engine/services/CrashReporter.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Reach.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/Server.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

constexpr float BackKeyRest = 1.8f;  // seconds in which a second press does nothing

// Whether a tap on what leads back would land.
bool IsWayBackFree(const WindowBase& window) {
  if (WindowManager::IsLeaving()) return false;
  // Behind the tips of a change the key is the only way out of a window that never gets ready.
  if (engine::IsInReach(*Common::Ui().Loading().SceneObject())) return true;
  engine::Ref<engine::SceneObject> button = Common::MainCanvas().Edge()->GlobalMenu()->BackButton()->SceneObject();
  if (button->IsActive()) return engine::IsInReach(*button);
  // Without the strip: whether nothing that lies over the window takes a tap in the middle. What the window has brought
  // into its scene, like the stage of an episode, is none of that.
  engine::Vec2 screen(engine::Screen::Width(), engine::Screen::Height());
  std::optional<engine::UiHit> hit = engine::HitUi(screen / 2);
  if (!hit) return true;
  engine::Ref<engine::Transform> met = hit->Graphic->Transform();
  bool isOfFramework = met->IsBelow(*Common::Ui().Transform()) || met->IsBelow(*Common::MainCanvas().Transform());
  return !isOfFramework || met->IsBelow(*window.Transform());
}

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
  engine::EveryFrame().Subscribe(*this, [this, restsUntil = 0.0]() mutable {
    bool isPressed = engine::Input::KeyDown(engine::Key::Escape);
    if (!isPressed || Common::PopUp().IsOpen() || Common::Ui().PlayingGuide.Value()) return;
    if (!EnableBackKey || Server::IsAwaited() || engine::Time::Now() < restsUntil) return;
    if (Common::Window().IsCovered(*this) || !IsWayBackFree(*this)) return;
    restsUntil = engine::Time::Now() + BackKeyRest;
    Common::MainCanvas().Edge()->HideGlobalPanels();
    Return();
  });
}
