#pragma once
#include "engine/timeline/Timeline.h"
#include "game/core/EasingUtility.h"

// One way of the acting unit.
class PlayableTransportClip : public engine::ClipAsset {
public:
  struct Place {
    engine::Vec3 Position;  // in the world
    engine::Quat LocalRotation;
  };

  EasingUtility::EasingKind EasingKind{};
  // Before the timeline plays.
  Place Trigger, Target;
  double EndTime = 0;

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(EasingKind)
};

// Carries the bound transform there and back. Between clips, and after a stop, it rests at the end of a way.
// <PlayableTransportTrack stream="Playable Transport Track">
//   <PlayableTransportClip start="0.2" end="0.5" EasingKind="EaseOutCubic"/>
class PlayableTransportTrack : public engine::Track {
public:
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
