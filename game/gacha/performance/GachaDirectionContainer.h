#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/gacha/fwd.h"

// The root of all that one performance consists of.
class GachaDirectionContainer : public ControllerBase {
public:
  void OnInitialization() override;
  void OnClose() override;

  const engine::Ref<GachaTimelineController>& TimelineController() const { return _timelineController; }

private:
  engine::Ref<GachaTimelineController> _timelineController;
  FIELDS_ON(ControllerBase, _timelineController)
};
