/*
 * Swaps the window of the main scene behind a cover and lays further windows over it. A Change
 * packs the request and the transition settings into an Order, which Run takes through Cover,
 * ReplaceWindow and OpenWindow before it uncovers the screen. A newer Change stops the running
 * routine, and _showsLoading and _keepsCover tell its successor how much of the cover is already
 * up. Add goes round all of this and shows its window at once.
 */
#include "game/framework/window/WindowManager.h"

#include "engine/app/Time.h"
#include "game/audio/SoundManager.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/loading/TransitionLoadingWindow.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/tooltip/TipsManager.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/assets/PuppetViewerManager.h"
#include "game/stage/CameraManager.h"

REGISTER(WindowManager);

namespace {

using Define::Window::WindowKind;

constexpr float LongWait = 1;  // seconds behind the cover, after which a tip comes into sight

// Runs once ReplaceWindow has closed the old windows and before unreferenced assets are released,
// so that what is unloaded here can go in the same sweep.
void ClearOldWindow() {
  if (auto edge = Common::MainCanvas().Edge()) {
    edge->Refresh();
    edge->Hide();
  }
  Common::Sound().UnloadVoiceCueSheets();
  Common::Puppet().UnloadAllPuppets();
  Common::PuppetViewer().UnloadPuppetViewerWorld();
}

// Only the home window shows the 3D world.
void SwitchMainCamera(WindowKind kind) {
  const char* name = Define::Name::Camera::Main;
  if (kind == WindowKind::Home) {
    Common::Camera().ShowCamera(name);
  } else if (Common::Camera().ExistCamera(name)) {
    Common::Camera().HideCamera(name);
  }
}

// The windows of these events start their guides themselves.
void PlayFirstGuide(const std::optional<TransitionCode>& code) {
  // Without a code the kind counts as Home, so a change by kind alone, even to TowerEvent, reaches
  // the default branch with an empty string.
  switch (code ? code->WindowKind() : WindowKind::Home) {
    case WindowKind::NymphEvent:
    case WindowKind::RuneEvent:
    case WindowKind::TowerEvent:
    case WindowKind::BoxGachaEvent:
      return;
    default:
      Common::Ui().Guide().PlayFirstGuide(code ? code->Raw() : "");
  }
}

}  // namespace

void WindowManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void WindowManager::OnInitialization() { SceneObject()->SetName("window"); }

WindowManager::WindowKind WindowManager::CurrentWindowKind() {
  return Common::MainCanvas().GetWindowKind(_currentWindow);
}

bool WindowManager::IsLeaving() {
  const WindowManager& windows = Common::Window();
  // A change that still covers the screen, or waits for a change of scenes, counts as leaving;
  // once Run sets _isOpening it no longer does. With no change of windows running, the scene
  // transition decides.
  return windows.IsChanging() ? !windows.IsOpening() : !Common::SceneTransition().CanChangeWindow();
}

bool WindowManager::IsCovered(const WindowBase& window) const {
  // The search starts just above the given window. With _addWindows {A, B} it looks at A and B for
  // the current window, at B for A, and at nothing for B. A window found in neither place leaves
  // it at the end too, which gives false.
  auto above = std::find(_addWindows.begin(), _addWindows.end(), &window);
  if (above != _addWindows.end()) {
    above++;
  } else if (_currentWindow == &window) {
    above = _addWindows.begin();
  }
  return std::any_of(above, _addWindows.end(), [](auto& other) { return other && other->SceneObject()->IsActive(); });
}

void WindowManager::SetTransitionCode(const std::string& transitionCode) {
  _transitionCode = transitionCode;
  // The leading :: is needed, as inside the class the plain name means the method TransitionCode.
  TransitionCodeRaw = ::TransitionCode(transitionCode);
}

void WindowManager::Transit(const ::TransitionCode& transitionCode) {
  if (transitionCode.AddingWindow) {
    Add(transitionCode);
  } else {
    Change(transitionCode);
  }
}

void WindowManager::Leave(const ::TransitionCode& transitionCode) {
  // With no current window there is nobody to ask, and an added window leaves the present one in
  // place.
  if (!_currentWindow || transitionCode.AddingWindow) return Transit(transitionCode);
  // The code is captured by value, because the answer may come after the caller's reference has
  // ended.
  _currentWindow->ConfirmLeaving({*this, [=, this] { Transit(transitionCode); }});
}

void WindowManager::Add(const ::TransitionCode& transitionCode) {
  engine::Ref<WindowBase> window = Common::MainCanvas().GetWindow(transitionCode.WindowKind());
  window->SetTransitionCode(transitionCode);
  Add(window);
}

void WindowManager::Add(const engine::Ref<WindowBase>& window) {
  // One of another canvas goes with its scene.
  if (!_currentWindow || _currentWindow->RootCanvas != window->RootCanvas) {
    _currentWindow = window;
  } else if (_currentWindow != window) {
    // Entries whose window is gone are dropped before the new one is added at the end, which keeps
    // the order of opening.
    std::erase(_addWindows, nullptr);
    GenericUtility::AddUnique(_addWindows, window);
  }
  // The current window, when added again, passes both branches and is merely shown.
  window->Show();
}

void WindowManager::Add(WindowKind windowKind) { Add(Common::MainCanvas().GetWindow(windowKind)); }

void WindowManager::Change(WindowKind windowKind, engine::Callback callback) {
  Change(windowKind, std::nullopt, std::move(callback));
}

void WindowManager::Change(const ::TransitionCode& transitionCode, engine::Callback callback) {
  Change(transitionCode.WindowKind(), transitionCode, std::move(callback));
}

void WindowManager::Reload() {
  // The kind alone is handed on, so the window opens again without its former code.
  Change(CurrentWindowKind());
  // This must follow Change, which clears the flag.
  _isReloading = true;
}

void WindowManager::Change(WindowKind windowKind, const std::optional<::TransitionCode>& transitionCode,
                           engine::Callback callback) {
  // The settings are copied before ResetTransition puts the defaults back. What is set while this
  // change runs therefore belongs to the next one.
  Order order{windowKind,    transitionCode,   std::move(callback), _transitionOut,
              _transitionIn, _transitionColor, _tipsTransitionCode};
  ResetTransition();
  // OpenWindow compares this count to notice a change that began inside its own call to the
  // window.
  _changeCount++;
  _change.Stop();
  // _showsLoading and _keepsCover are left as they are, since Cover and Uncover need to know what
  // the ended change has put up.
  _isOpening = _isReloading = false;
  // The order is shared, so that it outlives this call and stays valid in each routine while that
  // one is suspended.
  _change = engine::Start(*this, Run(std::make_shared<Order>(std::move(order))));
}

void WindowManager::Cancel() {
  // Counted like a new change, so that an OpenWindow in the middle of its work gives up as well.
  _changeCount++;
  _change.Stop();
}

void WindowManager::Uncover() {
  // The timer goes first, or it could later clear a transition that belongs to something else. The
  // flags are emptied as they are read, so a second call finds nothing to take down.
  _tipsWait.Clear();
  if (std::exchange(_keepsCover, false)) Common::Transition().Clear();
  if (std::exchange(_showsLoading, false)) Common::Ui().Loading().Hide();
}

engine::Routine WindowManager::Run(std::shared_ptr<const Order> order) {
  // A change of scenes covers and uncovers the screen itself.
  if (Common::SceneTransition().IsChanging()) {
    co_await engine::Until([] { return Common::SceneTransition().CanChangeWindow(); });
  }
  // Asked again after the wait: if the scene change still runs, its cover serves this change too,
  // and the steps for cover, camera and uncovering are left out.
  bool isCovered = Common::SceneTransition().IsChanging();
  if (!isCovered) {
    engine::Routine cover = Cover(order);
    co_await cover;
  }
  // From here on IsOpening is true and IsLeaving false.
  _isOpening = true;
  ReplaceWindow(*order);
  ClearOldWindow();
  // The release starts only after the old windows are closed and cleared, and is awaited before
  // the new one is opened.
  engine::Load<engine::Object> release = engine::ReleaseUnreferenced();
  if (!isCovered) SwitchMainCamera(order->Kind);
  co_await release;
  engine::Routine opening = OpenWindow(order);
  co_await opening;
  if (isCovered) co_return;
  co_await engine::NextFrame();  // the window's first picture takes longest, and is drawn behind the cover
  // A timer still running would clear the transition that now uncovers the screen. With both flags
  // down, a later Uncover leaves that transition alone and the next Cover starts afresh.
  _tipsWait.Clear();
  _keepsCover = _showsLoading = false;
  Common::Ui().Loading().Hide();
  Common::Transition().In(order->TransitionIn, DefaultTransitionTime);
}

engine::Routine WindowManager::Cover(std::shared_ptr<const Order> order) {
  // That of a change which this one has ended, of windows or of screens, still covers the screen.
  if (!_showsLoading && !Common::Transition().HidesScreen()) {
    if (order->TransitionColor.A > 0) Common::Transition().SetColor(order->TransitionColor);
    // Home takes long enough to read a tip. With most other windows one would only flash: the cover stays before it.
    _keepsCover = order->Kind != WindowKind::Home;
    Common::Transition().SetKeep(_keepsCover).Out(order->TransitionOut, DefaultTransitionTime);
    engine::Stream<> end = Common::Transition().FinishTransitionAsObservable();
    co_await end;
  }
  // This also runs when the cover was taken over, so the tips change to those of the latest order.
  // A tips code that was set goes before the target's own.
  const std::optional<::TransitionCode>& tipsCode = order->TipsCode ? order->TipsCode : order->Code;
  Common::Ui().Loading().SetTips(Common::Tips().GetTips(tipsCode, "")).Show();
  _showsLoading = true;
  // Until then a kept transition hides the loading window with its tip. A change that is done
  // within the second stops the timer in Run, and the tip is not seen.
  _tipsWait.Subscribe(engine::Timer(LongWait), *this, [] { Common::Transition().Clear(); });
  co_await engine::Seconds(Define::Transition::TipsAnimationTime);
}

void WindowManager::ReplaceWindow(const Order& order) {
  Common::PopUp().Clear();
  // The list is emptied before the first Close, so a window that calls back into the manager while
  // closing can't disturb the loop. Added windows close before the one beneath them.
  for (auto& window : std::exchange(_addWindows, {})) {
    if (window) window->Close();
  }
  if (_currentWindow) _currentWindow->Close();
  // CurrentWindow gives none while BetweenWindows runs.
  _currentWindow = nullptr;
  // A battle takes its camera with it, and a canvas without one would lie above covers and messages.
  Common::MainCanvas().SetUiCamera(Common::MainCanvas().UiCamera());
  order.BetweenWindows();
  _currentWindow = Common::MainCanvas().GetWindow(order.Kind);
}

engine::Routine WindowManager::OpenWindow(std::shared_ptr<const Order> order) {
  int change = _changeCount;
  // A reference of its own, as _currentWindow may change during the waits. The conditions below
  // also end when the window is gone, or the routine would wait for it without end.
  engine::Ref<WindowBase> window = _currentWindow;
  window->Initialization();
  auto isInitialized = [window] { return !window || window->Initialized; };
  if (!isInitialized()) co_await engine::Until(isInitialized);
  // The code comes after initialization and before readiness, so the window can take it into
  // account in what it waits for.
  window->SetTransitionCode(order->Code);
  if (change != _changeCount) co_return;  // the window has sent the player on
  PlayFirstGuide(order->Code);
  auto isReady = [window] { return !window || window->IsReady(); };
  if (!isReady()) co_await engine::Until(isReady);
  if (!window) co_return;
  window->Show();
  // The wait before Show has no limit, but this one has: a window shown at second 10 is uncovered
  // by second 15 even if not ready. A popup in front suspends the limit, so one closed at second
  // 18 holds the cover until then.
  double latest = engine::Time::Now() + TimeOut;
  auto isReadyAgain = [=] { return isReady() || (engine::Time::Now() >= latest && !Common::Ui().HasFrontPopup()); };
  if (!isReadyAgain()) co_await engine::Until(isReadyAgain);
}

WindowManager& WindowManager::SetTransitionOut(const std::string& name) {
  // The setters return the manager, so that they can be chained in front of the Change they are
  // meant for.
  _transitionOut = name;
  return *this;
}

WindowManager& WindowManager::SetTransitionIn(const std::string& name) {
  _transitionIn = name;
  return *this;
}

WindowManager& WindowManager::SetTransitionColor(engine::Color transitionColor) {
  _transitionColor = transitionColor;
  return *this;
}

WindowManager& WindowManager::SetTransition(const std::string& transitionOut, const std::string& transitionIn,
                                            engine::Color transitionColor) {
  return SetTransitionOut(transitionOut).SetTransitionIn(transitionIn).SetTransitionColor(transitionColor);
}

WindowManager& WindowManager::SetTipsTransitionCode(const std::optional<::TransitionCode>& code) {
  _tipsTransitionCode = code;
  return *this;
}

void WindowManager::Reset() { ResetTransition(); }

void WindowManager::ResetTransition() {
  // The colour left out here falls back to its transparent default, so an earlier colour is reset
  // as well.
  SetTransition(Define::Transition::VerticalOut, Define::Transition::VerticalIn);
  SetTipsTransitionCode({});
}
