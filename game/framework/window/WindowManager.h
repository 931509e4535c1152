#pragma once
#include "engine/math/Color.h"
#include "engine/stream/Routine.h"
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/framework/window/TransitionCode.h"

// Changes the window of the main scene. The latest change wins and ends a running one; one that is asked for during a
// change of scenes waits for the new canvas. What the setters say counts for the next change only.
class WindowManager : public CorvaneSingletonBehaviour<WindowManager> {
public:
  using WindowKind = Define::Window::WindowKind;

  static constexpr float DefaultTransitionTime = 0.5f;  // seconds
  static constexpr float TimeOut = 5;                   // seconds

  // The place to return to from a scene of its own, as last set.
  std::optional<::TransitionCode> TransitionCodeRaw;

  void OnCreate() override;
  void OnInitialization() override;
  void OnClose() override {
    Cancel();
    Uncover();
  }

  // None while one is being changed.
  const engine::Ref<WindowBase>& CurrentWindow() const { return _currentWindow; }
  WindowKind CurrentWindowKind();
  bool IsChanging() const { return _change.IsRunning(); }
  // The change has made the new window and waits for it behind its cover.
  bool IsOpening() const { return _isOpening && IsChanging(); }
  // A change of windows or scenes is on its way out of the present place.
  static bool IsLeaving();
  // It is what Reload has begun.
  bool IsReloading() const { return _isReloading && IsChanging(); }
  // By a window that was opened over it.
  bool IsCovered(const WindowBase& window) const;
  const std::string& TransitionCode() const { return _transitionCode; }
  // Also in TransitionCodeRaw.
  void SetTransitionCode(const std::string& transitionCode);

  // Opens the window over the present one or changes to it, as the code says.
  void Transit(const ::TransitionCode& transitionCode);
  // The same for a way that leads out of any window, such as the menu's: the present one may have to ask first.
  void Leave(const ::TransitionCode& transitionCode);
  // Over the present one, without a transition.
  void Add(const ::TransitionCode& transitionCode);
  void Add(const engine::Ref<WindowBase>& window);
  void Add(WindowKind windowKind);
  // The callback comes between the old and the new window.
  void Change(WindowKind windowKind, engine::Callback callback = {});
  void Change(const ::TransitionCode& transitionCode, engine::Callback callback = {});
  // Opens the present window again.
  void Reload();
  // Ends a running change, as changes of scenes do. Its cover stays for what comes next, until Uncover.
  void Cancel();
  void Uncover();

  WindowManager& SetTransitionOut(const std::string& name);
  WindowManager& SetTransitionIn(const std::string& name);
  // Transparent: the transition's own colour.
  WindowManager& SetTransitionColor(engine::Color transitionColor);
  WindowManager& SetTransition(const std::string& transitionOut, const std::string& transitionIn,
                               engine::Color transitionColor = {0, 0, 0, 0});
  // Shows the tips of another place than the target.
  WindowManager& SetTipsTransitionCode(const std::optional<::TransitionCode>& code);
  void Reset();
  void ResetTransition();

private:
  // One change as it was asked for.
  struct Order {
    WindowKind Kind;
    std::optional<::TransitionCode> Code;
    engine::Callback BetweenWindows;
    std::string TransitionOut;
    std::string TransitionIn;
    engine::Color TransitionColor;
    std::optional<::TransitionCode> TipsCode;
  };

  void Change(WindowKind windowKind, const std::optional<::TransitionCode>& transitionCode, engine::Callback callback);
  engine::Routine Run(std::shared_ptr<const Order> order);
  engine::Routine Cover(std::shared_ptr<const Order> order);
  void ReplaceWindow(const Order& order);
  engine::Routine OpenWindow(std::shared_ptr<const Order> order);

  engine::Ref<WindowBase> _currentWindow;
  std::vector<engine::Ref<WindowBase>> _addWindows;  // over the current one, in the order of their opening
  std::string _transitionIn = "VerticalIn";
  std::string _transitionOut = "VerticalOut";
  engine::Color _transitionColor{0, 0, 0, 0};
  std::string _transitionCode;
  std::optional<::TransitionCode> _tipsTransitionCode;
  engine::Run _change;
  int _changeCount = 0;
  bool _isOpening = false;
  bool _isReloading = false;
  bool _showsLoading = false;          // the loading window covers a change
  bool _keepsCover = false;            // so does its transition, before the loading window
  engine::SubscriptionSlot _tipsWait;  // until it no longer does
  FIELDS_ON(SingletonBehaviour)
};
