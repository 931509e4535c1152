#pragma once
#include "engine/math/Curve.h"
#include "engine/timeline/Timeline.h"

class CameraTimelineController;

// Shakes the camera that is seen, half as much in the static mode.
class PlayableCameraShakeClip : public engine::ClipAsset {
public:
  engine::ExposedRef<CameraTimelineController> Controller{"camera_timeline"};
  std::string NoiseKind;                         // of the NoiseSet
  int SkillGain = 0;                             // 0 when the player wants no shaking
  engine::Curve AmplitudeCurve, FrequencyCurve;  // 0…1 over the clip's progress

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(Controller, NoiseKind, SkillGain, AmplitudeCurve, FrequencyCurve)
};

// A clip of this name takes its noise from the skill's first harmful effect; without one the track is muted:
// <PlayableCameraShakeTrack stream="Playable Camera Shake Track">
//   <PlayableCameraShakeClip name="PlayableCameraShakeClip" start="1" end="1.4" AmplitudeCurve="0 1; 1 0"
//   FrequencyCurve="0 1"/>
class PlayableCameraShakeTrack : public engine::Track {};
