/*
 * Looks up tracks by stream name and clips by display name, taking the first match. A missing name
 * gives an empty result, except in GetClipStart, which has no value to return for it and throws.
 */
#include "game/battle/direction/tracks/TimelineUtility.h"

#include "engine/timeline/Director.h"
#include "game/core/LogUtility.h"

namespace TimelineUtility {

engine::Ref<engine::Track> GetTrack(const engine::Director& director, const std::string& trackName) {
  if (!director.Timeline()) {
    LogUtility::LogError("PlayableAssetが存在しない");
    return {};
  }
  for (const engine::TimelineOutput& output : director.Timeline()->Outputs()) {
    if (output.StreamName() == trackName) return output.Track();
  }
  return {};
}

engine::TimelineClip* GetClip(const engine::Ref<engine::Track>& track, const std::string& clipName) {
  if (!track) {
    LogUtility::LogError("Trackが存在しない");
    return nullptr;
  }
  auto found = std::ranges::find(track->Clips(), clipName, &engine::TimelineClip::DisplayName);
  // Points into the track's own clip list, so it is valid only as long as that list is not
  // rebuilt.
  return found == track->Clips().end() ? nullptr : &*found;
}

float GetClipStart(const engine::Ref<engine::Track>& track, const std::string& clipName) {
  const engine::TimelineClip* clip = GetClip(track, clipName);
  if (!clip) throw engine::NullReference("there is no clip " + clipName);
  return static_cast<float>(clip->Start());
}

}  // namespace TimelineUtility
