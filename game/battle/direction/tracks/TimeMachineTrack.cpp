/*
 * Lets a timeline jump to named markers. CreateMixer records the start of each marker clip, and on
 * each frame the mixer sends the director to the marker of any weighted clip whose behaviour has
 * IsJump set. Game code can also jump through the mixer, or clear that flag to let time pass on.
 */
#include "game/battle/direction/tracks/TimeMachineTrack.h"

#include "engine/timeline/Director.h"
#include "game/core/LogUtility.h"

REGISTER(TimeMachineClip);
REGISTER(TimeMachineTrack);

std::shared_ptr<engine::ClipBehaviour> TimeMachineClip::CreateBehaviour(engine::Director&) {
  // Each play gets a fresh behaviour, so a flag cleared in the last play is back at the asset's
  // value.
  _behaviour = std::make_shared<TimeMachineBehaviour>();
  _behaviour->IsJump = IsJump;
  _behaviour->Action = Action;
  _behaviour->MarkerToJump = MarkerToJump;
  _behaviour->MarkerLabel = MarkerLabel;
  return _behaviour;
}

TimeMachineMixerBehaviour::TimeMachineMixerBehaviour(engine::Director& director) : _director(director) {}

std::optional<double> TimeMachineMixerBehaviour::Find(const std::string& marker) const {
  if (auto found = MarkerClips.find(marker); found != MarkerClips.end()) return found->second;
  LogUtility::Log("Markerが存在しない");
  return {};
}

void TimeMachineMixerBehaviour::ForceJump(const std::string& marker) {
  if (auto start = Find(marker); start && _director) _director->SetTime(*start);
}

float TimeMachineMixerBehaviour::GetMarkerStartTime(const std::string& marker) const {
  // A result of 0 can also mean a marker that starts at 0.
  return static_cast<float>(Find(marker).value_or(0));
}

void TimeMachineMixerBehaviour::OnFrame(engine::FrameInfo& info) {
  for (const engine::ClipInput& input : info.Inputs) {
    auto* clip = dynamic_cast<TimeMachineBehaviour*>(input.Behaviour.get());
    // With a marker at 1 and a jump clip from 2, reaching the clip sets the time back to 1, and
    // the stretch repeats while IsJump holds.
    if (clip && clip->IsJump && input.Weight > 0) ForceJump(clip->MarkerToJump);
  }
}

std::shared_ptr<engine::ClipBehaviour> TimeMachineTrack::CreateMixer(engine::Director& director) {
  _mixerBehaviour = std::make_shared<TimeMachineMixerBehaviour>(director);
  for (engine::TimelineClip& clip : Clips()) {
    auto asset = engine::As<TimeMachineClip>(clip.Asset());
    if (!asset) continue;
    bool isMarker = asset->Action == TimeMachineBehaviour::TimeMachineAction::Marker;
    // Marker "wait" and a jump to it become "wait" and "jump_to_wait", names by which
    // TimelineUtility::GetClip can find them.
    clip.SetDisplayName(isMarker ? asset->MarkerLabel : "jump_to_" + asset->MarkerToJump);
    // emplace keeps the first entry, so of two markers with one label the earlier in the list
    // counts.
    if (isMarker) _mixerBehaviour->MarkerClips.emplace(asset->MarkerLabel, clip.Start());
  }
  return _mixerBehaviour;
}
