#pragma once
#include <limits>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/files/Resources.h"

// What a Director plays. In files the tracks and clips are elements called by their classes, times in seconds:
// <Timeline>
//   <PlayableHitTrack stream="Playable Hit Track">
//     <PlayableHitClip name="0" start="0.5" end="0.8"/>
// A track may say muted="true", a clip blendIn="0.2". All other attributes and the elements inside are fields. A clip
// without an end lasts its natural duration.
namespace engine {

class ClipBehaviour;
class Director;

// Names an object in the director's table, for clip assets; Director::Resolve finds it. In files the name itself.
template <class T>
class ExposedRef {
public:
  ExposedRef() = default;
  explicit ExposedRef(std::string name) : _name(std::move(name)) {}
  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }
  bool FromText(std::string_view text) {
    _name = text;
    return true;
  }

private:
  std::string _name;
};

// What a clip plays, shared by all who play its timeline: a change stays until somebody takes it back.
class ClipAsset : public DataAsset {
public:
  static constexpr double Unbounded = std::numeric_limits<double>::infinity();

  // For one play, with the values that the asset has now.
  virtual std::shared_ptr<ClipBehaviour> CreateBehaviour(Director& director) = 0;
  virtual double NaturalDuration() const { return Unbounded; }
};

// The place of a clip on its track.
struct TimelineClip {
  const std::string& DisplayName() const { return _displayName; }
  void SetDisplayName(std::string name) { _displayName = std::move(name); }
  double Start() const { return _start; }
  void SetStart(double seconds) { _start = seconds; }
  double End() const { return _end; }
  void SetEnd(double seconds) { _end = seconds; }
  double Duration() const { return _end - _start; }
  void SetDuration(double seconds) { _end = _start + seconds; }
  // Over that time from the start its weight grows, and that of the earlier clip which still plays falls.
  double BlendIn() const { return _blendIn; }
  void SetBlendIn(double seconds) { _blendIn = seconds; }
  const Ref<ClipAsset>& Asset() const { return _asset; }
  void SetAsset(Ref<ClipAsset> asset) { _asset = std::move(asset); }

private:
  std::string _displayName;
  double _start = 0;
  double _end = 0;
  double _blendIn = 0;
  Ref<ClipAsset> _asset;
};

class Track : public DataAsset {
public:
  // Counts from the next play.
  bool Muted() const { return _muted; }
  void SetMuted(bool muted) { _muted = muted; }
  const std::vector<TimelineClip>& Clips() const { return _clips; }
  std::vector<TimelineClip>& Clips() { return _clips; }

  // For one play, before the behaviours of the clips; none = nothing joins them.
  virtual std::shared_ptr<ClipBehaviour> CreateMixer(Director&) { return nullptr; }

private:
  bool _muted = false;
  std::vector<TimelineClip> _clips;
};

// A track under the name that directors bind it by.
class TimelineOutput {
public:
  TimelineOutput(std::string streamName, Ref<engine::Track> track)
      : _streamName(std::move(streamName)), _track(std::move(track)) {}
  const std::string& StreamName() const { return _streamName; }
  const Ref<engine::Track>& Track() const { return _track; }

private:
  std::string _streamName;
  Ref<engine::Track> _track;
};

class Timeline : public Asset {
public:
  using Output = TimelineOutput;

  // The end of the last clip.
  double Duration() const;
  const std::vector<Output>& Outputs() const { return _outputs; }
  void AddOutput(std::string streamName, Ref<Track> track) {
    _outputs.emplace_back(std::move(streamName), std::move(track));
  }

private:
  std::vector<Output> _outputs;
};

namespace detail {
// Each fault becomes a line with the path, and the timeline is refused: a skill that lacks a clip may never end.
Ref<Timeline> ReadTimeline(const std::string& path, const std::string& text);
}  // namespace detail

}  // namespace engine
