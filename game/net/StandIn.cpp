/*
 * Writes to the log in place of showing something to the player, and lets a message confirm
 * itself.
 */
#include "game/net/StandIn.h"

#include <set>

#include "engine/app/App.h"
#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"

namespace StandIn {

void Show(const std::string& what) {
  // Lives as long as the program, so a repeated text stays silent for good.
  static std::set<std::string> shown;
  if (shown.insert(what).second) LogUtility::LogWarning(what, "stand-in");
}

void ShowMessage(const std::string& text, engine::Callback confirmed) {
  LogUtility::LogWarning("message: " + text, "stand-in");
  // Deferred, so the callback does not run inside the caller's own call.
  engine::NextFrame().Subscribe(engine::App::Owner(), [confirmed] { confirmed(); });
}

}  // namespace StandIn
