/*
 * Leads each controller of the battle to the others through the root window, with empty references
 * when that is no battle window. Errors take one path: the first message goes to the window, or
 * else is logged and closes the controller.
 */
#include "game/battle/flow/session/BattleControllerBase.h"

#include "engine/stream/Abandoned.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/session/BattleWindow.h"

void BattleControllerBase::Initialization() {
  // A second subscription would handle the same error twice.
  if (Initialized) return;
  ErrorNotifier.First().Subscribe(*this, [this](const std::string& message) {
    if (auto window = BattleWindow()) return window->OnError(message);  // which leads home
    LogUtility::LogError(message);
    Close();
  });
  ControllerBase::Initialization();
}

engine::Ref<::BattleWindow> BattleControllerBase::BattleWindow() const {
  return engine::As<::BattleWindow>(RootWindow);
}

engine::Ref<BattleQuery> BattleControllerBase::Query() const {
  return BattleWindow() ? BattleWindow()->Query() : nullptr;
}

engine::Ref<BattleApiController> BattleControllerBase::Api() const {
  return BattleWindow() ? BattleWindow()->BattleApiController() : nullptr;
}

engine::Ref<::BattleController> BattleControllerBase::BattleController() const {
  return BattleWindow() ? BattleWindow()->BattleController() : nullptr;
}

engine::Ref<::BattleStateController> BattleControllerBase::BattleStateController() const {
  return BattleWindow() ? BattleWindow()->BattleStateController() : nullptr;
}

// The message goes out before the throw, which unwinds the calling routine, so no line after a
// call to this runs.
void BattleControllerBase::Fail(const std::string& message) {
  ErrorNotifier.Next(message);
  throw engine::Abandoned();
}

bool BattleControllerBase::IsRuntime() const { return BattleUtility::IsRuntime(); }
