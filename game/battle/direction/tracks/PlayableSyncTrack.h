#pragma once
#include "engine/timeline/Timeline.h"
#include "game/framework/component/ControllerBase.h"

// What a sync track is bound to.
class PlayableSyncBinding : public ControllerBase {
public:
  // The timeline's time at each step, also when it has not moved.
  engine::Subject<float> SyncTimeAsObserverable;
  FIELDS_ON(ControllerBase)
};

// Marks when the acting unit moves.
class PlayableSyncClip : public engine::ClipAsset {
public:
  void SetDuration(double time) { _duration = time; }
  double NaturalDuration() const override { return _duration > 0 ? _duration : Unbounded; }
  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director&) override { return nullptr; }

private:
  double _duration = 0;
};

// <PlayableSyncTrack stream="Playable Sync Track">
//   <PlayableSyncClip start="0" end="1.8"/>
class PlayableSyncTrack : public engine::Track {
public:
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
