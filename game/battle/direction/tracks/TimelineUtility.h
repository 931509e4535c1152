#pragma once
#include "engine/timeline/Timeline.h"

// Finds the parts of a timeline by their exact names.
namespace TimelineUtility {

// None when there is no such track; an error line only when the director has no timeline.
engine::Ref<engine::Track> GetTrack(const engine::Director& director, const std::string& trackName);
template <class T>
engine::Ref<T> GetTrack(const engine::Director& director, const std::string& trackName) {
  return engine::As<T>(GetTrack(director, trackName));
}
// Null when there is no such clip; an error line only without a track.
engine::TimelineClip* GetClip(const engine::Ref<engine::Track>& track, const std::string& clipName);
// Throws NullReference when there is no such clip.
float GetClipStart(const engine::Ref<engine::Track>& track, const std::string& clipName);

}  // namespace TimelineUtility
