/*
 * Swaps the content screens of a window, with or without a cover, and makes the window ready when
 * the new ones are. A covered change is a routine that covers, calls ChangeScreens, waits until
 * the window is ready and uncovers. AddScreens starts the wait for the screens, and the end of
 * that wait sets the readiness that the routine looks for. _isReplacementDue holds from the
 * request until the swap, and a new request stops the routine and the wait of the one before.
 */
#include "game/framework/window/ScreenChanger.h"

#include "game/core/GenericUtility.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/framework/window/WindowManager.h"

namespace {

// Such a change covers and uncovers the screen itself.
bool IsInsideOuterChange() { return Common::Window().IsChanging() || Common::SceneTransition().IsChanging(); }

}  // namespace

void ScreenChanger::AddScreens(const Names& names, const std::shared_ptr<const ITransitionParams>& params) {
  // While a replacement is due, the name already belongs to the coming screens, and an addition to
  // the old ones must not change it.
  if (!names.empty() && !_isReplacementDue) _currentScreenName = names.front();
  for (const std::string& name : names) Add(name, params.get());
  AwaitScreens();
}

void ScreenChanger::Add(const std::string& name, const ITransitionParams* params) {
  engine::Ref<ScreenBase> screen = _window.GetScreen(name);
  if (!screen) return;
  screen->Initialization();
  if (auto receiver = engine::As<TransitionScreenBase>(screen); receiver && params) {
    receiver->SetTransitionParams(*params);
  }
  GenericUtility::AddUnique(_screens, screen);
  // Each goes before its siblings, so names a and b added to an existing c end as b, a, c, with c
  // on top.
  screen->Transform()->MoveFirst();
  if (_showing == Showing::AtOnce) return screen->Show();
  GenericUtility::AddUnique(_unshown, screen);
  screen->IsReadyAsObservable().Subscribe(_window, [this, screen] {
    // Whichever takes the screen off the list shows it, this report or EndWait, so it is not shown
    // twice, nor after a change has cleared the list.
    if (std::erase(_unshown, screen) > 0 && screen) screen->Show();
  });
}

void ScreenChanger::AwaitScreens() {
  std::vector<engine::Stream<bool>> reports;
  for (auto& screen : _screens) {
    if (screen) reports.push_back(screen->IsReadyAsObservable());
  }
  // A screen whose call was refused goes on when the player has read why.
  auto isLate = [limit = engine::Time::Now() + Limit] {
    return engine::Time::Now() >= limit && !Common::Ui().HasFrontPopup();
  };
  engine::Stream<> end =
      engine::Merge(engine::WhenAll(reports).Select([](const auto&) {}), engine::EveryFrame().Where(isLate));
  _wait.Subscribe(end.First(), _window, [this] { EndWait(); });
}

void ScreenChanger::EndWait() {
  for (auto& screen : std::exchange(_unshown, {})) {
    if (screen) screen->Show();
  }
  _window.SetIsReady(true);
}

void ScreenChanger::ChangeScreens(const Names& names, const ScreenChange& change) {
  // Cleared first, so that AddScreens takes the new name and a routine still waiting for its cover
  // does not swap again.
  _isReplacementDue = false;
  _wait.Clear();
  _unshown.clear();
  if (IsChanging()) _window.SetIsReady(false);  // its cover stays until these are ready
  change.BeforeClose();
  for (auto& screen : std::exchange(_screens, {})) {
    if (screen) screen->Close();
  }
  change.BetweenScreens();
  AddScreens(names, change.Params);
}

void ScreenChanger::ChangeScreensWithTransition(const Names& names, const ScreenChange& change) {
  _change.Stop();
  // The wait for the old screens must not make the window ready in the middle of this change.
  _wait.Clear();
  _isReplacementDue = true;
  if (!names.empty()) _currentScreenName = names.front();
  _window.SetIsReady(false);
  for (auto& controller : change.AlsoUnready) controller->SetIsReady(false);
  change.BeforeCover();
  // When the window closes during a change, the routine is stopped, so the kept cover has to be
  // lifted here.
  _closing.Subscribe(_window.CloseObservable(), _window, [this] {
    if (!IsChanging()) return;
    _change.Stop();
    Uncover(Define::Transition::DefaultTime);
  });
  _change = engine::Start(_window, Run(_window, this, names, change));
}

// Names and change are taken by value because the routine outlives the call that passed them.
engine::Routine ScreenChanger::Run(WindowBase& window, ScreenChanger* changer, Names names, ScreenChange change) {
  changer->Cover();
  co_await engine::Until([changer] { return changer->Cover(); });
  try {
    if (changer->_isReplacementDue) changer->ChangeScreens(names, change);
  } catch (const std::exception&) {
    engine::detail::ReportException(&window);
    changer->AwaitScreens();  // the cover must not stay
  }
  // Always a wait: a screen may have begun another change, which has ended this one.
  co_await engine::Until([&window] { return window.IsReady(); });
  change.BeforeUncover();
  // BeforeUncover may have asked for another change, which still needs the cover.
  if (!changer->_isReplacementDue) changer->Uncover(change.UncoverTime);
}

bool ScreenChanger::Cover() {
  if (IsInsideOuterChange()) return !WindowManager::IsLeaving();
  TransitionManager& transition = Common::Transition();
  // Run asks again until the screen is covered; these checks keep it from starting the same out
  // anew.
  if (!transition.IsCovered() && (!transition.IsRunning() || transition.IsOpen())) {
    transition.SetKeep(true).Out(_transitionOut, Define::Transition::DefaultTime);
  }
  return transition.IsCovered();
}

void ScreenChanger::Uncover(float seconds) {
  TransitionManager& transition = Common::Transition();
  if (IsInsideOuterChange() || !transition.IsKept()) return;
  transition.In(_transitionIn, seconds);
}
