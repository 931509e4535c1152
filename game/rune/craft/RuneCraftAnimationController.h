#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/fwd.h"

class RuneCraftAnimationController : public ControllerBase {
public:
  // In the enhancement popup, which then shows the rune as it is now.
  engine::Routine PlayEnhanceMainAnimation(engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse> resultData);
  FIELDS_ON(ControllerBase)
};
