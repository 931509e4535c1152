#pragma once
#include <map>

#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Timeline.h"

struct TimeMachineBehaviour : engine::ClipBehaviour {
  enum class TimeMachineAction { Marker, JumpToMarker };

  bool IsJump = false;
  TimeMachineAction Action = TimeMachineAction::Marker;
  std::string MarkerToJump;
  std::string MarkerLabel;
};
ENUM_NAMES(TimeMachineBehaviour::TimeMachineAction, Marker, JumpToMarker)

class TimeMachineClip : public engine::ClipAsset {
public:
  bool IsJump = false;
  TimeMachineBehaviour::TimeMachineAction Action{};
  std::string MarkerToJump;
  std::string MarkerLabel;

  // That of the latest play. Clearing its IsJump lets the timeline out of a loop.
  const std::shared_ptr<TimeMachineBehaviour>& Behaviour() const { return _behaviour; }
  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;

private:
  std::shared_ptr<TimeMachineBehaviour> _behaviour;
  FIELDS(IsJump, Action, MarkerToJump, MarkerLabel)
};

class TimeMachineMixerBehaviour : public engine::ClipBehaviour {
public:
  // Where each marker starts.
  std::map<std::string, double> MarkerClips;

  explicit TimeMachineMixerBehaviour(engine::Director& director);
  // For an unknown marker both only write a line; the time is 0 then.
  void ForceJump(const std::string& marker);
  float GetMarkerStartTime(const std::string& marker) const;
  void OnFrame(engine::FrameInfo& info) override;

private:
  std::optional<double> Find(const std::string& marker) const;

  engine::Ref<engine::Director> _director;
};

// Lets a part of a timeline repeat until the game goes on.
// <TimeMachineTrack stream="Time Machine Track">
//   <TimeMachineClip start="1" end="1.1" MarkerLabel="wait"/>
//   <TimeMachineClip start="2" end="2.4" IsJump="true" Action="JumpToMarker" MarkerToJump="wait"/>
class TimeMachineTrack : public engine::Track {
public:
  // That of the latest play.
  const std::shared_ptr<TimeMachineMixerBehaviour>& MixerBehaviour() const { return _mixerBehaviour; }
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;

private:
  std::shared_ptr<TimeMachineMixerBehaviour> _mixerBehaviour;
};
