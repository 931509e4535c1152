#pragma once
#include <memory>
#include <vector>

#include "engine/object/Object.h"

namespace engine {

class ClipBehaviour;

// One clip of a track as its mixer sees it.
struct ClipInput {
  std::shared_ptr<ClipBehaviour> Behaviour;  // none for a clip without one
  float Weight = 0;                          // above 0 only while it plays
  bool IsPlaying = false;
  double LocalTime = 0;
};

// What a behaviour learns of the play; times in seconds.
struct FrameInfo {
  double LocalTime = 0;  // since the clip's start; a mixer's is that of the timeline
  double ClipDuration = 0;
  double RootTime = 0;  // of the timeline
  float Weight = 0;
  Ref<Object> Binding;            // what the track is bound to
  std::vector<ClipInput> Inputs;  // of a mixer: its clips, in their order
};

// What a clip or a track's mixer does while a timeline plays. Each play makes new ones.
class ClipBehaviour {
public:
  virtual ~ClipBehaviour() = default;
  // When all behaviours of the play exist; nothing has been evaluated yet.
  virtual void OnGraphStart(FrameInfo&) {}
  // A clip has been entered.
  virtual void OnPlay(FrameInfo&) {}
  // Each step: clips only while they play, mixers always.
  virtual void OnFrame(FrameInfo&) {}
  // A clip has been left, or the play has ended. Never without an OnPlay before.
  virtual void OnPause(FrameInfo&) {}
  virtual void OnGraphStop(FrameInfo&) {}
};

}  // namespace engine
