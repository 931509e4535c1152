/*
 * Plays a timeline by turning its tracks into a graph of behaviours and calling them as time
 * moves. Play builds the graph, Step or StepToEnd moves the time and evaluates it, and Stop or a
 * change of timeline ends it. Behaviours may call back into the director during their hooks, so
 * the running methods hold the graph themselves and ask HasEnded before further calls. Bindings
 * are looked up at every evaluation and so can change during a play.
 */
#include "engine/timeline/Director.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/timeline/ClipBehaviour.h"

namespace engine {

REGISTER(Director);

namespace {

detail::LiveList<Director> live;

}  // namespace

// A clip or a mixer in one play.
struct Director::Node {
  std::shared_ptr<ClipBehaviour> Behaviour;
  FrameInfo Info;
  double Start = 0;
  double End = 0;
  double BlendIn = 0;
  bool IsPlaying = false;

  // The end is left out, so of two clips that meet at 2 only the later plays there.
  bool Contains(double time) const { return Start <= time && time < End; }
  // Expects a time inside the clip, which MoveTo checks first. With a start of 2 and a blend of 1,
  // time 2.25 gives 0.25.
  float Share(double time) const {
    return BlendIn > 0 ? static_cast<float>(std::min((time - Start) / BlendIn, 1.0)) : 1;
  }
};

struct Director::Output {
  TimelineOutput Source;
  Node Mixer;
  std::vector<Node> Clips;
  bool HasBlends = false;

  void MoveTo(double time, const Ref<Object>& binding);
  void ShowInputs();
};

// Held by shared pointer, as a behaviour may end the play while its graph is still being walked.
struct Director::Graph {
  std::vector<Output> Outputs;
  bool HasEnded = false;
  bool IsEvaluating = false;
};

// Writes what the behaviours of the track are told at that time.
void Director::Output::MoveTo(double time, const Ref<Object>& binding) {
  for (auto& clip : Clips) {
    clip.Info.LocalTime = time - clip.Start;
    clip.Info.RootTime = time;
    clip.Info.Binding = binding;
    clip.Info.Weight = clip.Contains(time) ? clip.Share(time) : 0;
    if (!HasBlends) continue;
    for (auto& next : Clips) {
      // What a later clip gains by blending in the earlier one loses: at a share of 0.25 the
      // earlier keeps 0.75. Clips with the same start do not lessen each other.
      if (next.Start > clip.Start && next.BlendIn > 0 && next.Contains(time)) clip.Info.Weight *= 1 - next.Share(time);
    }
  }
  Mixer.Info.LocalTime = Mixer.Info.RootTime = time;
  Mixer.Info.Binding = binding;
  Mixer.Info.Weight = 1;
}

void Director::Output::ShowInputs() {
  Mixer.Info.Inputs.clear();
  for (auto& clip : Clips) {
    Mixer.Info.Inputs.push_back({clip.Behaviour, clip.Info.Weight, clip.IsPlaying, clip.Info.LocalTime});
  }
}

void Director::SetTimeline(const Ref<engine::Timeline>& timeline) {
  bool wasPlaying = _state == DirectorState::Playing;
  _timeline = timeline;
  if (!timeline) return Stop();
  // Ends the graph without Stop, so a change of timeline sends no stopped event.
  if (wasPlaying) EndGraph();
  if (_graph) return;  // a behaviour of the old one has played the new one
  _time = 0;
  // Its clips are still to be filled: Play or the next step makes the graph.
  if (wasPlaying) _state = DirectorState::Playing;
}

void Director::Play() {
  if (!_timeline || _graph) return;
  // A new play begins at 0. After SetTimeline the state can be Playing without a graph, and then
  // the time is kept.
  if (_state == DirectorState::Paused) _time = 0;
  _state = DirectorState::Playing;
  Build();
}

void Director::Build() {
  auto graph = std::make_shared<Graph>();
  // Set before the behaviours are made, so that a Play from one of them finds a graph and returns.
  _graph = graph;
  _isFresh = true;
  auto create = [&](Node& node, auto make) {
    try {
      // If this throws, the node stays without a behaviour: Call passes over it and the rest still
      // plays.
      node.Behaviour = make();
    } catch (...) {
      detail::ReportException(this);
    }
  };
  std::vector<TimelineOutput> sources = _timeline->Outputs();
  for (auto& source : sources) {
    Track& track = *source.Track();
    if (track.Muted()) continue;
    Output& output = graph->Outputs.emplace_back(Output{source, {}, {}, false});
    create(output.Mixer, [&] { return track.CreateMixer(*this); });
    for (auto& clip : track.Clips()) {
      Node& node = output.Clips.emplace_back();
      node.Start = clip.Start();
      node.End = clip.End();
      node.BlendIn = clip.BlendIn();
      output.HasBlends |= node.BlendIn > 0;
      node.Info.ClipDuration = clip.Duration();
      if (clip.Asset()) create(node, [&] { return clip.Asset()->CreateBehaviour(*this); });
    }
  }
  // A second pass, because OnGraphStart promises that all behaviours exist. Within a track the
  // clips come before their mixer.
  for (auto& output : graph->Outputs) {
    output.MoveTo(_time, BindingOf(output.Source));
    output.ShowInputs();
    for (auto& clip : output.Clips) {
      if (!graph->HasEnded) Call(clip, &ClipBehaviour::OnGraphStart);
    }
    if (!graph->HasEnded) Call(output.Mixer, &ClipBehaviour::OnGraphStart);
  }
}

void Director::Call(Node& node, void (ClipBehaviour::*hook)(FrameInfo&)) {
  if (!node.Behaviour) return;
  try {
    (node.Behaviour.get()->*hook)(node.Info);
  } catch (...) {
    detail::ReportException(this);
  }
}

void Director::Evaluate() {
  std::shared_ptr<Graph> graph = _graph;
  // A behaviour that steps its own director from a hook ends up here, and the nested evaluation is
  // dropped.
  if (!graph || graph->IsEvaluating) return;
  graph->IsEvaluating = true;
  _isFresh = false;
  // Copied so that all behaviours see one time, even if one of them sets another.
  double time = _time;
  // Any behaviour may end the play; the others have then had their last call.
  auto forAll = [&](auto visit) {
    for (auto& output : graph->Outputs) {
      for (auto& clip : output.Clips) {
        if (!graph->HasEnded) visit(clip, clip.Contains(time));
      }
      if (!graph->HasEnded) visit(output.Mixer, true);
    }
  };
  for (auto& output : graph->Outputs) output.MoveTo(time, BindingOf(output.Source));
  // First all that is left: two clips may share an object, and a step back enters the earlier one.
  forAll([&](Node& node, bool isInside) {
    // The exchange pairs each OnPause with one OnPlay. If a step leads from one clip into the
    // next, the first is left before the second is entered.
    if (!isInside && std::exchange(node.IsPlaying, false)) Call(node, &ClipBehaviour::OnPause);
  });
  forAll([&](Node& node, bool isInside) {
    if (isInside && !std::exchange(node.IsPlaying, true)) Call(node, &ClipBehaviour::OnPlay);
  });
  // Only now, as entering and leaving have changed IsPlaying; the mixers get copies.
  for (auto& output : graph->Outputs) output.ShowInputs();
  forAll([&](Node& node, bool isInside) {
    if (isInside) Call(node, &ClipBehaviour::OnFrame);
  });
  graph->IsEvaluating = false;
}

void Director::EndGraph() {
  _state = DirectorState::Paused;
  // State and graph are reset before any hook runs: a Stop from a hook then does nothing, and a
  // Play builds a new graph that this end does not touch.
  std::shared_ptr<Graph> graph = std::exchange(_graph, nullptr);
  if (!graph) return;
  graph->HasEnded = true;
  auto forAll = [&](auto visit) {
    for (auto& output : graph->Outputs) {
      for (auto& clip : output.Clips) visit(clip);
      visit(output.Mixer);
    }
  };
  forAll([&](Node& node) {
    if (std::exchange(node.IsPlaying, false)) Call(node, &ClipBehaviour::OnPause);
  });
  forAll([&](Node& node) { Call(node, &ClipBehaviour::OnGraphStop); });
}

void Director::Stop() {
  // Keeps the event to one for each play that is stopped.
  if (_state != DirectorState::Playing) return;
  EndGraph();
  _stopped.Next();
}

// Does not hold the time at the duration and takes negative seconds; infinite or undefined ones
// are ignored.
void Director::Step(double seconds) {
  if (_state != DirectorState::Playing || !std::isfinite(seconds)) return;
  if (!_graph) Build();
  _time += seconds;
  Evaluate();
}

void Director::StepToEnd(double seconds) {
  if (!_graph) Build();
  std::shared_ptr<Graph> graph = _graph;
  // The time is held here: with a duration of 4, a step of 0.2 from 3.9 evaluates 4 and then
  // stops.
  double duration = Duration();
  // The first evaluation shows the start.
  _time = std::min(_isFresh ? _time : _time + seconds, duration);
  Evaluate();
  // A behaviour may have set the time back or begun another play.
  if (graph && _graph == graph && _time >= duration) Stop();
}

void Director::Bind(const TimelineOutput& output, const Ref<Object>& object) {
  int track = output.Track()->InstanceId();
  // A track has one binding of its own, so the older one goes.
  std::erase_if(_bindings, [&](auto& binding) { return binding.Track == track; });
  _bindings.push_back({output.StreamName(), object, track});
}

void Director::Bind(const std::string& streamName, const Ref<Object>& object) {
  if (!_timeline) {
    // Before there is a timeline the binding is kept by name, with 0 for the track.
    std::erase_if(_bindings, [&](auto& binding) { return binding.Track == 0 && binding.Stream == streamName; });
    _bindings.push_back({streamName, object});
    return;
  }
  // The first output of that name gets the object; if there is none, nothing is bound.
  for (auto& output : _timeline->Outputs()) {
    if (output.StreamName() == streamName) return Bind(output, object);
  }
}

Ref<Object> Director::BindingOf(const TimelineOutput& output) const {
  int track = output.Track()->InstanceId();
  const DirectorBinding* named = nullptr;
  for (auto& binding : _bindings) {
    // The track's own binding wins over one by name, wherever it stands in the list, and even if
    // its object is null.
    if (binding.Track == track) return binding.Object;
    if (binding.Track == 0 && binding.Stream == output.StreamName()) named = &binding;
  }
  return named ? named->Object : Ref<Object>();
}

void Director::SetReference(const std::string& name, const Ref<Object>& object) {
  std::erase_if(_references, [&](auto& reference) { return reference.Name == name; });
  // Null takes the name out.
  if (object) _references.push_back({name, object});
}

Ref<Object> Director::Reference(const std::string& name) const {
  for (auto& reference : _references) {
    if (reference.Name == name) return reference.Object;
  }
  return {};
}

void Director::OnActivate() {
  live.Add(*this);
  if (_playOnStart) Play();
}

void Director::OnDeactivate() {
  // Out of the list first, then stopped, so the hooks run for a director that is no longer
  // stepped.
  live.Remove(*this);
  Stop();
}

void StepDirectors() {
  live.ForEach([](Director& director) {
    // Directors in another mode wait for Step from outside, and led ones for their control clip.
    bool runsItself = director._mode == DirectorMode::Self && !director._isLed;
    if (runsItself && director._state == DirectorState::Playing) director.StepToEnd(Time::Delta());
  });
}

namespace {
// Its construction at program start enters StepDirectors among the steps of the frame.
const detail::FrameStep directorStep(detail::Moment::Directors, StepDirectors);
}  // namespace

}  // namespace engine
