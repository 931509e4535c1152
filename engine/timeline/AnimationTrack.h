#pragma once
#include "engine/timeline/Timeline.h"

namespace engine {

// Without a clip it only marks a time.
class AnimationClip : public ClipAsset {
public:
  const Ref<engine::Clip>& Clip() const { return _clip; }
  void SetClip(Ref<engine::Clip> clip) { _clip = std::move(clip); }
  std::shared_ptr<ClipBehaviour> CreateBehaviour(Director& director) override;
  double NaturalDuration() const override;
  FIELDS(AS(Clip, _clip))

private:
  Ref<engine::Clip> _clip;
};

// Plays its clips on the bound animator.
class AnimationTrack : public Track {
public:
  std::shared_ptr<ClipBehaviour> CreateMixer(Director& director) override;
};

}  // namespace engine
