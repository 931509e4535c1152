#pragma once
#include "game/battle/flow/fwd.h"
#include "game/framework/window/WindowBase.h"

class BattleFooterScreen;
class BattleHeaderScreen;
class BattleOverScreen;
class BattlePopupScreen;
class BattleSkillSelectScreen;

// The one window of the battle's scene. It owns all of a battle, and its first state makes it ready.
class BattleWindow : public WindowBase {
public:
  // The player has given up: nothing opens the menu any more.
  bool IsWithdraw = false;

  using WindowBase::Close;
  using WindowBase::Show;
  void OnInitialization() override;
  void Show() override;
  void Close() override;
  // Opens the menu.
  void Return() override;
  // Also where the back key would not. Auto quest ends.
  void ShowMenu();
  // Without the animation, for what comes in its place.
  void CloseMenu();
  // The server has closed the battle, though its last turn may still be playing.
  bool HasEnded() override;
  void OnPause(bool isPaused) override;
  // Logs it, closes the battle and leads home, unless an open message leads out of it already.
  void OnError(const std::string& message);
  // The battle stays open on the server.
  static void LeaveForHome();

  // Each is made when it is first asked for.
  engine::Ref<BattleQuery> Query();
  engine::Ref<::BattleApiController> BattleApiController();
  engine::Ref<::BattleController> BattleController();
  engine::Ref<::BattleStateController> BattleStateController();
  engine::Ref<::BattleHeaderScreen> BattleHeaderScreen();
  engine::Ref<::BattleFooterScreen> BattleFooterScreen();
  engine::Ref<::BattleSkillSelectScreen> BattleSkillSelectScreen();
  engine::Ref<::BattlePopupScreen> BattlePopupScreen();
  engine::Ref<::BattleOverScreen> BattleOverScreen();

private:
  void RegistGameSpeedNotify();
  template <class T>
  engine::Ref<T> Made() const;
  // A closing window makes none anew.
  template <class T>
  engine::Ref<T> Controller();

  bool _isClosed = false;
  bool _hasFailed = false;
  FIELDS_ON(WindowBase)
};
