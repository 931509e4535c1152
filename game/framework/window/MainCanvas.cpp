/*
 * Builds the root of a scene with windows and looks its windows up by kind or path. SetUp
 * registers the canvas, switches its cameras off, fills the table of paths and queues the common
 * windows; SetTransitionCode then adds the first window and waits until the current one is ready;
 * OnShow switches the cameras on. That order matters, because the first window is found through
 * the table. Windows come from the shelf under their path, so kind and path lead to the same
 * object.
 */
#include "game/framework/window/MainCanvas.h"

#include "engine/render/Camera.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/PopUpWindow.h"
#include "game/framework/toast/ToastWindow.h"
#include "game/framework/tooltip/ToolTipWindow.h"
#include "game/framework/window/WindowManager.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(MainCanvas);

namespace {

using Define::Window::WindowKind;

std::string PathOf(WindowKind kind) {
  return Define::Window::WindowPath + TemplateUtility::FileNameOf(engine::NameOf(kind)) + "_window";
}

}  // namespace

// Shared by canvases with and without header and menu; only the edge window depends on the
// argument.
void MainCanvas::SetUp(Edges edges) {
  Common::SetMainCanvas(*this);
  MainCamera()->SceneObject()->SetTag("MainCamera");
  CanvasBase::SetUiCamera(UiCamera());
  // Nothing of this canvas is drawn until OnShow, so a scene can be prepared while another picture
  // is on the screen.
  MainCamera()->SceneObject()->SetActive(false);
  UiCamera()->SceneObject()->SetActive(false);
  CreateWindowDictionary();
  // Wraps a getter in a task. The window is asked for only when the task runs, and a missing one
  // is skipped.
  auto initialize = [this](auto getter) {
    return engine::Callback(*this, [this, getter] {
      if (auto window = (this->*getter)()) window->Initialization();
    });
  };
  std::vector tasks{initialize(&MainCanvas::PopUpWindow), initialize(&MainCanvas::ToolTipWindow),
                    initialize(&MainCanvas::ToastWindow)};
  if (edges == Edges::With) tasks.push_back(initialize(&MainCanvas::Edge));
  // Passed apart from the tasks, because it shows the windows that they initialize.
  AddTaskList(tasks, {*this, [this, edges] { ShowCommonWindows(edges); }});
}

void MainCanvas::OnInitialization() {
  SetUp(Edges::With);
  Common::Data().NewDay().Subscribe(*this, [this] {
    for (auto& [path, window] : engine::OrderedMap(WindowShelf.Hanger)) {  // a copy: one may open another
      // Windows that are closed or hidden are left out.
      if (window && window->SceneObject()->IsActive()) window->OnNewDay();
    }
  });
  if (auto scaler = SceneObject()->Get<engine::CanvasScaler>(); scaler && scaler->ScaleWithScreen()) {
    // Size and orientation are read inside the callback, so each call of it works with the screen
    // as it is then.
    FollowScreen(*this, [scaler] {
      scaler->SetReference({static_cast<float>(CorvaneTransformUtility::CanvasReferenceResolutionX()),
                            static_cast<float>(CorvaneTransformUtility::CanvasReferenceResolutionY())});
      scaler->SetMatch(CorvaneTransformUtility::IsPortraitSafeArea() ? 0 : 1);
    });
  }
}

void MainCanvas::ShowCommonWindows(Edges edges) {
  Common::PopUp().SetUpBackgroundButton();
  if (auto window = PopUpWindow()) window->Show();
  if (auto window = ToolTipWindow()) window->Show();
  if (auto window = ToastWindow()) window->Show();
  // Edge() is not even called without edges, since asking for a window makes it.
  if (auto window = edges == Edges::With ? Edge() : nullptr) window->Show();
}

void MainCanvas::OnShow() {
  MainCamera()->SceneObject()->SetActive(true);
  UiCamera()->SceneObject()->SetActive(true);
  // The first one, unless it has been replaced while the scene was entered.
  if (auto window = Common::Window().CurrentWindow()) window->Show();
}

void MainCanvas::SetTransitionCode(const std::optional<TransitionCode>& transitionCode) {
  // Without a code, the kind from the layout or Home stays.
  if (transitionCode) _firstWindowKind = transitionCode->WindowKind();
  Common::Window().Add(_firstWindowKind);
  // The shelf returns the window under the same path again, so the code reaches the one that was
  // just added.
  if (transitionCode) FirstWindow()->SetTransitionCode(transitionCode);
  // Not that of the first window: when it fails, another one takes its place.
  auto isReady = [] {
    auto& window = Common::Window().CurrentWindow();
    // There may be no current window yet; such frames just count as not ready.
    return window && window->IsReady();
  };
  // Looks once a frame and stops at the first success, so the canvas becomes ready a single time.
  engine::EveryFrame().Where(isReady).First().Subscribe(*this, [this] { SetIsReady(true); });
}

engine::Ref<WindowBase> MainCanvas::GetWindow(WindowKind windowKind) {
  // PopUp has no entry in the table, so at() throws for it; it is reached through PopUpWindow().
  return WindowShelf.SetBook(_windows.at(windowKind));
}

MainCanvas::WindowKind MainCanvas::GetWindowKind(const engine::Ref<WindowBase>& targetWindow) const {
  return GetWindowKind(WindowShelf.GetBookKey(targetWindow));
}

MainCanvas::WindowKind MainCanvas::GetWindowKind(const std::string& windowName) const {
  // Searches all paths from the lowest kind up, as the table is sorted by kind and not by path.
  for (auto& [kind, path] : _windows) {
    if (path == windowName) return kind;
  }
  return WindowKind::Home;
}

engine::Ref<engine::Camera> MainCanvas::MainCamera() {
  // Fetched on first use and then kept. SetUp relies on this when it asks for the camera several
  // times.
  if (!_mainCamera) _mainCamera = Common::Camera().GetCamera(Define::Name::Camera::Main);
  return _mainCamera;
}

void MainCanvas::SetMainCamera(const engine::Ref<engine::Camera>& camera) {
  // The old camera has to go before the field is overwritten. Setting the same one again must not
  // delete it.
  if (_mainCamera != camera) Common::Camera().DeleteCamera(_mainCamera);
  _mainCamera = camera;
}

engine::Ref<engine::Camera> MainCanvas::UiCamera() {
  if (!_uiCamera) _uiCamera = Common::Camera().GetCamera(Define::Name::Camera::UI);
  return _uiCamera;
}

void MainCanvas::SetUiCamera(const engine::Ref<engine::Camera>& camera) {
  if (_uiCamera != camera) Common::Camera().DeleteCamera(_uiCamera);
  _uiCamera = camera;
  // The base class keeps the camera too, so both have to change together.
  CanvasBase::SetUiCamera(camera);
}

void MainCanvas::CreateWindowDictionary() {
  for (WindowKind kind : engine::EnumValues<WindowKind>()) {
    // The pop-up window has a fixed path of its own, used below.
    if (kind != WindowKind::PopUp) _windows[kind] = PathOf(kind);
  }
  Common::Window().Reset();
}

namespace Paths = Define::Window;

// The leading :: names the class, because inside MainCanvas the plain name is the method.
engine::Ref<::PopUpWindow> MainCanvas::PopUpWindow() { return WindowAt<::PopUpWindow>(Paths::PopupWindow); }
engine::Ref<::ToolTipWindow> MainCanvas::ToolTipWindow() { return WindowAt<::ToolTipWindow>(Paths::TooltipWindow); }
engine::Ref<::ToastWindow> MainCanvas::ToastWindow() { return WindowAt<::ToastWindow>(Paths::ToastWindow); }
engine::Ref<::EdgeWindow> MainCanvas::Edge() { return WindowAt<::EdgeWindow>(Paths::EdgeWindow); }
