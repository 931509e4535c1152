#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/stream/Subject.h"
#include "engine/timeline/Timeline.h"

namespace engine {

struct FrameInfo;

enum class DirectorState { Paused, Playing };
enum class DirectorMode {
  Self,   // on the scaled clock, to its end
  Manual  // only by Step, until somebody stops it
};
ENUM_NAMES(DirectorMode, Self, Manual)

// <Record id="Bindings[]" Stream="Playable Hud Track" Object="#hud"/>
struct DirectorBinding {
  std::string Stream;
  Ref<engine::Object> Object;
  int Track = 0;  // that one alone; 0 = each of that name
  FIELDS(Stream, Object)
};

// <Record id="References[]" Name="camera" Object="#camera"/>
struct DirectorReference {
  std::string Name;
  Ref<engine::Object> Object;
  FIELDS(Name, Object)
};

// Plays a timeline.
class Director : public Component {
public:
  const Ref<engine::Timeline>& Timeline() const { return _timeline; }
  // While it plays the new one takes over at 0, without a notice that the old one stopped. None stops it.
  void SetTimeline(const Ref<engine::Timeline>& timeline);
  // Stays where it was when the play has ended.
  double Time() const { return _time; }
  // The next step goes on from there, backwards too.
  void SetTime(double seconds) { _time = seconds; }
  double Duration() const { return _timeline ? _timeline->Duration() : 0; }
  DirectorState State() const { return _state; }
  DirectorMode Mode() const { return _mode; }
  void SetMode(DirectorMode mode) { _mode = mode; }
  // Each time its object becomes active.
  bool PlayOnStart() const { return _playOnStart; }
  void SetPlayOnStart(bool plays) { _playOnStart = plays; }
  // A play has ended, by itself or by Stop.
  Stream<> Stopped() const { return _stopped; }

  // Makes new behaviours from the clips as they are now and begins at 0; nothing is evaluated yet. One that plays goes
  // on.
  void Play();
  void Stop();
  // Moves on by that time and evaluates. It goes past the end and never ends the play.
  void Step(double seconds);

  // None unbinds. A stream name stands for the first output that bears it.
  void Bind(const TimelineOutput& output, const Ref<Object>& object);
  void Bind(const std::string& streamName, const Ref<Object>& object);
  void SetReference(const std::string& name, const Ref<Object>& object);
  template <class T>
  Ref<T> Resolve(const ExposedRef<T>& reference) const {
    return Convert<T>(Reference(reference.Name()));
  }

  // Layouts store the component of an element or its object; either stands for the other.
  template <class T>
  static Ref<T> Convert(const Ref<Object>& object) {
    if (Ref<T> found = As<T>(object)) return found;
    if constexpr (std::is_same_v<T, engine::SceneObject>) {
      if (auto component = As<Component>(object)) return component->SceneObject();
    } else if constexpr (!std::is_base_of_v<Asset, T>) {
      if (auto owner = As<engine::SceneObject>(object)) return owner->template Get<T>();
    }
    return {};
  }

  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(Timeline, _timeline), AS(Mode, _mode), AS(PlayOnStart, _playOnStart), AS(Bindings, _bindings),
         AS(References, _references))

private:
  friend class ControlBehaviour;
  friend void StepDirectors();
  struct Node;
  struct Output;
  struct Graph;

  Ref<Object> Reference(const std::string& name) const;
  Ref<Object> BindingOf(const TimelineOutput& output) const;
  void Build();
  void Call(Node& node, void (ClipBehaviour::*hook)(FrameInfo&));
  void Evaluate();
  void EndGraph();
  // Ends the play at the end of the timeline.
  void StepToEnd(double seconds);

  Ref<engine::Timeline> _timeline;
  DirectorMode _mode = DirectorMode::Self;
  bool _playOnStart = false;
  std::vector<DirectorBinding> _bindings;
  std::vector<DirectorReference> _references;
  double _time = 0;
  DirectorState _state = DirectorState::Paused;
  std::shared_ptr<Graph> _graph;
  bool _isFresh = false;  // has not been evaluated in this play
  bool _isLed = false;    // moved by a clip of another director
  Subject<> _stopped;
};

}  // namespace engine
