#pragma once
#include "engine/timeline/Timeline.h"

namespace engine {

class ActivationClip : public ClipAsset {
public:
  std::shared_ptr<ClipBehaviour> CreateBehaviour(Director&) override { return nullptr; }
};

// The bound object is active during the clips only; after the play it stays as it is.
class ActivationTrack : public Track {
public:
  std::shared_ptr<ClipBehaviour> CreateMixer(Director& director) override;
};

}  // namespace engine
