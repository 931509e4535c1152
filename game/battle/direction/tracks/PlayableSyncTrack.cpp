/*
 * Publishes the timeline's root time to the bound PlayableSyncBinding on each mixer frame. The
 * clips create no behaviour, so the mixer does all the work; with another kind of binding it does
 * nothing.
 */
#include "game/battle/direction/tracks/PlayableSyncTrack.h"

#include "engine/timeline/ClipBehaviour.h"

REGISTER(PlayableSyncBinding);
REGISTER(PlayableSyncClip);
REGISTER(PlayableSyncTrack);

namespace {

struct PlayableSyncBehaviour : engine::ClipBehaviour {
  void OnFrame(engine::FrameInfo& info) override {
    auto binding = engine::As<PlayableSyncBinding>(info.Binding);
    if (binding) binding->SyncTimeAsObserverable.Next(static_cast<float>(info.RootTime));
  }
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableSyncTrack::CreateMixer(engine::Director&) {
  return std::make_shared<PlayableSyncBehaviour>();
}
