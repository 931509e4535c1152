#pragma once
#include "engine/stream/Stream.h"
#include "engine/timeline/Timeline.h"

// Calls the game once, at its moment.
class PlayableEventClip : public engine::ClipAsset {
public:
  // Before the timeline plays, with the clip's own end. The asset is shared and keeps the action until it is replaced.
  void SetAction(engine::Callback action, double endTime);
  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;

private:
  engine::Callback _action;
  double _endTime = 0;
};

class PlayableEventTrack : public engine::Track {
public:
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
