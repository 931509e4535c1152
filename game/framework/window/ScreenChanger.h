#pragma once
#include "engine/stream/Routine.h"
#include "game/core/define/Transition.h"
#include "game/framework/fwd.h"

// What a window adds to one change of its screens. The callbacks come in this order.
struct ScreenChange {
  // For each new screen that is a TransitionScreenBase.
  std::shared_ptr<const ITransitionParams> Params;
  // Made unready with the window when a covered change begins.
  std::vector<engine::Ref<ControllerBase>> AlsoUnready;
  engine::Callback BeforeCover;
  engine::Callback BeforeClose;                         // the old screens are still there
  engine::Callback BetweenScreens;                      // they are closed
  engine::Callback BeforeUncover;                       // the window is ready
  float UncoverTime = Define::Transition::DefaultTime;  // seconds
};

// The content screens of a window that shows one set of them at a time; a member of the window. It makes the window
// ready when all of them are, or after the limit as they are. The latest change wins and ends a running one.
class ScreenChanger {
public:
  using Names = std::vector<std::string>;
  enum class Showing { AtOnce, WhenReady };

  static constexpr float Limit = 20;  // seconds

  explicit ScreenChanger(WindowBase& window, Showing showing = Showing::AtOnce) : _window(window), _showing(showing) {}

  // The direction of the wipe from now on: onward, as at first, or back.
  void SetTransition() { SetTransition(Define::Transition::HorizontalOut, Define::Transition::HorizontalIn); }
  void SetReturnTransition() { SetTransition(Define::Transition::HorizontalLOut, Define::Transition::HorizontalLIn); }
  // Any other pair of Define::Transition.
  void SetTransition(const char* out, const char* in) {
    _transitionOut = out;
    _transitionIn = in;
  }

  // Beneath those that are there. One that is there already is only shown again.
  void AddScreens(const Names& names, const std::shared_ptr<const ITransitionParams>& params = {});
  // Closes those that are there, then adds. Without a cover.
  void ChangeScreens(const Names& names, const ScreenChange& change = {});
  // Covers, changes, and uncovers when the window is ready; the screens never change inside the call. Within a change
  // of windows or scenes it uses the cover of that one.
  void ChangeScreensWithTransition(const Names& names, const ScreenChange& change = {});

  // The first name of the latest request, from the request on; "" before any.
  const std::string& CurrentScreenName() const { return _currentScreenName; }
  const std::vector<engine::Ref<ScreenBase>>& Screens() const { return _screens; }
  // A covered change has begun, and the old screens are still there.
  bool IsReplacementDue() const { return _isReplacementDue; }
  bool IsChanging() const { return _change.IsRunning(); }

private:
  static engine::Routine Run(WindowBase& window, ScreenChanger* changer, Names names, ScreenChange change);
  void Add(const std::string& name, const ITransitionParams* params);
  void AwaitScreens();
  void EndWait();
  // Whether nothing of the window can be seen; else it sees to that.
  bool Cover();
  void Uncover(float seconds);

  WindowBase& _window;
  Showing _showing;
  const char* _transitionOut = Define::Transition::HorizontalOut;
  const char* _transitionIn = Define::Transition::HorizontalIn;
  bool _isReplacementDue = false;  // of the covered change
  std::string _currentScreenName;
  std::vector<engine::Ref<ScreenBase>> _screens;
  std::vector<engine::Ref<ScreenBase>> _unshown;  // until they are ready
  engine::Run _change;
  engine::SubscriptionSlot _wait;
  engine::SubscriptionSlot _closing;
};
