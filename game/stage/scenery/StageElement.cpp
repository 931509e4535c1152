/*
 * Gives an element its own handler for ChangeActiveParam and passes events on. Its own handlers
 * run before those of its receivers, and receivers that are gone are skipped.
 */
#include "game/stage/scenery/StageElement.h"

#include "game/stage/events/StageEventParams.h"

namespace Corvane::BackgroundCore3d {

REGISTER(StageElement);

void StageElement::OnCreate() {
  BindReceive<ChangeActiveParam>([this](ChangeActiveParam& param) { SceneObject()->SetActive(param.Active); });
}

void StageElement::Deliver(std::type_index kind, IStageEventParam& param) {
  StageEventReceiver::Deliver(kind, param);
  for (const auto& receiver : _receivers) {
    if (receiver) receiver->Deliver(kind, param);
  }
}

}  // namespace Corvane::BackgroundCore3d
