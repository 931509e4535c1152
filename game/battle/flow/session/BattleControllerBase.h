#pragma once
#include "game/battle/flow/fwd.h"
#include "game/framework/component/ControllerBase.h"

// A controller of the battle window. They never hold each other: each asks the window for the one it needs.
class BattleControllerBase : public ControllerBase {
public:
  // A message here ends the battle: it is logged, and the player is taken home.
  engine::Subject<std::string> ErrorNotifier;

  void Initialization() override;
  // The same from within a routine, which ends here with those that wait for it.
  [[noreturn]] void Fail(const std::string& message);

  // None outside of a battle window, and then so are the others.
  engine::Ref<::BattleWindow> BattleWindow() const;
  engine::Ref<BattleQuery> Query() const;
  engine::Ref<BattleApiController> Api() const;
  engine::Ref<::BattleController> BattleController() const;
  engine::Ref<::BattleStateController> BattleStateController() const;
  bool IsRuntime() const;
  FIELDS_ON(ControllerBase)
};
