/*
 * Keeps one handler for each exact kind: a second one is ignored, and so is an event without a
 * handler.
 */
#include "game/stage/scenery/StageEventReceiver.h"

namespace Corvane::BackgroundCore3d {

void StageEventReceiver::Bind(std::type_index kind, Handler handler) { _handlers.emplace(kind, std::move(handler)); }

void StageEventReceiver::Deliver(std::type_index kind, IStageEventParam& param) {
  if (auto found = _handlers.find(kind); found != _handlers.end()) found->second(param);
}

}  // namespace Corvane::BackgroundCore3d
