#pragma once
#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/TimelineUtility.h"

// What all directions of a battle do to their timelines before they play. A track that is missing is passed over.
namespace DirectionUtility {

engine::Ref<engine::CameraBrain> BattleBrain();
// Of every track whose name holds that of the camera track; none: its shots move no camera.
void BindShots(engine::Director& director, const engine::Ref<engine::CameraBrain>& brain = BattleBrain());
void UseBattleUiCamera(engine::Canvas& canvas);

// None without a timeline too, and without a line in the log.
engine::Ref<engine::Track> FindTrack(const engine::Director& director, const std::string& trackName);
engine::TimelineClip* FindClip(const engine::Director& director, const std::string& trackName,
                               const std::string& clipName);
// Of a clip of an event track; false when there is none.
bool SetAction(const engine::Director& director, const std::string& trackName, const std::string& clipName,
               engine::Callback action);
// Of all clips of a sound track; "" silences them.
void SetSound(const engine::Director& director, const std::string& trackName, const std::string& resource);

// visit(asset, clip) for each clip of that class on the track, if there is one.
template <class T, class F>
void ForEachClip(const engine::Ref<engine::Track>& track, F visit) {
  if (!track) return;
  for (const engine::TimelineClip& clip : track->Clips()) {
    if (engine::Ref<T> asset = engine::As<T>(clip.Asset())) visit(*asset, clip);
  }
}
// Those whose name holds that text, numbered copies of a track among them.
std::vector<engine::TimelineOutput> OutputsLike(const engine::Director& director, const std::string& bindName);

// The first row of a table for which `fits` holds; null when there is none.
template <class T, class F>
const T* FirstRow(const std::vector<T>& rows, F fits) {
  auto found = std::ranges::find_if(rows, fits);
  return found == rows.end() ? nullptr : &*found;
}
template <class T, class K>
const T* FirstRow(const std::vector<T>& rows, K T::*column, const std::type_identity_t<K>& key) {
  return FirstRow(rows, [&](const T& row) { return row.*column == key; });
}

}  // namespace DirectionUtility
