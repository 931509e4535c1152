#pragma once
#include "game/stage/scenery/StageEventReceiver.h"

namespace Corvane::BackgroundCore3d {

// The root of what a stage builds in one frame. It shows and hides itself, and passes all events on to its receivers.
class StageElement : public StageEventReceiver {
public:
  void OnCreate() override;
  void Deliver(std::type_index kind, IStageEventParam& param) override;

private:
  std::vector<engine::Ref<StageEventReceiver>> _receivers;
  FIELDS_ON(StageEventReceiver, _receivers)
};

}  // namespace Corvane::BackgroundCore3d
