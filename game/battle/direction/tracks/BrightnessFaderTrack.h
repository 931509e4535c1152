#pragma once
#include "engine/math/Curve.h"
#include "engine/timeline/Timeline.h"

class BackgroundController;

// Dims the stage along a curve; when it is left the stage is bright again.
class BrightnessFaderClip : public engine::ClipAsset {
public:
  engine::Curve Curve;  // over the clip's progress; 1 is the stage's own brightness
  engine::ExposedRef<BackgroundController> Controller{"background"};

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(Curve, Controller)
};

// <BrightnessFaderTrack stream="Brightness Fader Track">
//   <BrightnessFaderClip start="0.2" end="2" Curve="0 1; 0.2 0.4; 0.8 0.4; 1 1"/>
class BrightnessFaderTrack : public engine::Track {};
