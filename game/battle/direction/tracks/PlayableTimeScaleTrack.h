#pragma once
#include "engine/math/Curve.h"
#include "engine/timeline/Timeline.h"

class BattleTimeScaleController;

// Slows the whole game along a curve; when it is left time runs as usual.
class PlayableTimeScaleClip : public engine::ClipAsset {
public:
  engine::Curve TimeScaleCurve;  // over the clip's progress
  engine::ExposedRef<BattleTimeScaleController> Controller{"time_scale"};

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(TimeScaleCurve, Controller)
};

class PlayableTimeScaleTrack : public engine::Track {};
