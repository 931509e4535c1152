/*
 * Gathers the firing clips of a track when the graph starts and sorts them by the subclass's
 * OrderOf. Subclasses then pick clips in OnFrame, and Fire passes each on to Notify at most once.
 */
#include "game/battle/direction/tracks/FiringMixer.h"

#include <algorithm>

void FiringMixer::OnGraphStart(engine::FrameInfo& info) {
  for (size_t input = 0; input < info.Inputs.size(); input++) {
    auto behaviour = std::dynamic_pointer_cast<FiringBehaviour>(info.Inputs[input].Behaviour);
    if (behaviour) _clips.push_back({input, behaviour});
  }
  std::ranges::stable_sort(_clips, {}, [this](const ClipInfo& clip) { return OrderOf(*clip.Behaviour); });
}

FiringBehaviour* FiringMixer::Playing(const engine::FrameInfo& info) const {
  auto found = std::ranges::find_if(_clips, [&](const ClipInfo& clip) { return info.Inputs[clip.Input].IsPlaying; });
  return found == _clips.end() ? nullptr : found->Behaviour.get();
}

void FiringMixer::Fire(FiringBehaviour* clip) {
  // The flag is set before Notify runs, so a callback that leads back here cannot fire the same
  // clip again.
  if (clip && !_hasStopped && !std::exchange(clip->IsPlayed, true)) Notify(*clip);
}

void FiringMixer::FireDue(const engine::FrameInfo& info, const FiringBehaviour* playing) {
  for (const ClipInfo& clip : _clips) {
    if (clip.Behaviour.get() == playing || info.RootTime >= clip.Behaviour->EndTime) Fire(clip.Behaviour.get());
  }
}
