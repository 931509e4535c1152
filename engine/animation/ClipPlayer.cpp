/*
 * Plays tagged clips on an object, alone, blended or one after another, and poses the object for
 * players and for ClipPose. Each frame Step changes the weights, moves the times on while
 * gathering events, poses, stops what has ended, starts what was queued and calls the events last.
 * A track finds its field through a Binding, which states that move the same field share, so that
 * their values meet in one sum. Clips that ended while they still had weight stay in _left as
 * copies, so that a fade can begin from their last pose.
 */
#include "engine/animation/ClipPlayer.h"

#include <charconv>
#include <cmath>
#include <cstring>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/layout/LayoutFile.h"
#include "engine/layout/ValueText.h"
#include "engine/math/Numbers.h"

namespace engine {

REGISTER(ClipPlayer);

namespace {

detail::LiveList<ClipPlayer> livePlayers;

void CallEvents(const Ref<SceneObject>& object, const std::vector<ClipEvent>& events) {
  for (auto& event : events) {
    // Tested before each call, as the method called before may have done away with the object.
    if (object) CallByName(*object, event.Method, event.Text);
  }
}

}  // namespace

constexpr int MostNumbers = 1000;  // in a list that a clip may lengthen

// What a track moves: one number of a component's field, or a whole reference.
struct ClipState::Binding {
  // Stays empty when the track's path leads nowhere. Get then reads 0 and Set does nothing.
  Ref<SceneObject> Object;
  Ref<Component> Owner;
  // Points into the Owner, so it may be used only while that exists; HasPart and SetResource test
  // this first.
  void* Value = nullptr;
  const TypeInfo* Type = nullptr;
  int Part = -1;  // of a vector, a colour or a list of numbers
  bool IsActiveFlag = false;
  bool IsEuler = false;

  static std::shared_ptr<Binding> Find(const SceneObject& root, const ClipTrack& track);
  // None when the field is no list of numbers.
  std::vector<float>* Numbers() const {
    bool isList = Type->Kind == ValueKind::List && Type->Element().Kind == ValueKind::Float;
    return isList && Type->Element().Size == sizeof(float) ? static_cast<std::vector<float>*>(Value) : nullptr;
  }
  // Whether the field has such a number.
  bool HasPart() const;
  float Get() const;
  void Set(float value);
  void SetResource(const ClipResource& resource);
  bool IsSame(const Binding& other) const {
    return Object == other.Object && Value == other.Value && Part == other.Part && IsActiveFlag == other.IsActiveFlag;
  }
  // What several states move at once is blended by their weights.
  float Sum = 0;
  float Weights = 0;
};

std::shared_ptr<ClipState::Binding> ClipState::Binding::Find(const SceneObject& root, const ClipTrack& track) {
  auto binding = std::make_shared<Binding>();
  Ref<Transform> place = root.Transform()->Find(track.Path);
  if (!place) return binding;
  binding->Object = place->SceneObject();
  if (track.Field == "active") {
    binding->IsActiveFlag = true;
    return binding;
  }
  std::string_view field = track.Field;
  std::string_view first = field.substr(0, field.find('.'));
  auto look = [&](Component& component, std::string_view name) {
    const FieldInfo* found = component.Class().Record().Find(name.substr(0, name.find_first_of(".[")));
    // Euler angles have no field of their own here, so the rotation is looked up and later moved
    // through LocalEuler.
    if (!found && name.starts_with("LocalEuler.")) {
      found = component.Class().Record().Find("LocalRotation");
      binding->IsEuler = found != nullptr;
    }
    if (!found) return false;
    binding->Owner = component;
    binding->Type = found->Type;
    binding->Value = found->In(component.Class().Start(&component));
    if (size_t dot = name.find('.'); dot != name.npos) {
      constexpr std::string_view parts = "xyzwrgbaXYZWRGBA";
      // The letters stand in groups of four, so the place in the group is the number's index: "a"
      // is at 7, and 7 % 4 = 3.
      binding->Part = static_cast<int>(parts.find(name[dot + 1]) % 4);
    } else if (size_t bracket = name.find('['); bracket != name.npos) {
      // Reads up to the closing bracket. Without a number Part stays -1, which HasPart refuses for
      // a list.
      std::from_chars(name.data() + bracket + 1, name.data() + name.size(), binding->Part);
    }
    return true;
  };
  for (auto& component : binding->Object->Components()) {
    // "Image.Sprite" looks for Sprite in the component Image. "AnchoredPosition.y" names no
    // component, so the whole text is tried on one after another, and the first that has the field
    // is taken.
    bool isNamed = component->ClassName() == first && field.size() > first.size();
    if (look(*component, isNamed ? field.substr(first.size() + 1) : field)) break;
  }
  return binding;
}

bool ClipState::Binding::HasPart() const {
  if (!Owner || !Type) return false;
  if (IsEuler) return Part < 3;
  if (Numbers()) return Part >= 0 && Part < MostNumbers;
  switch (Type->Kind) {
    case ValueKind::Bool:
      return true;
    case ValueKind::Int:
      return Type->Size == sizeof(int);
    case ValueKind::Float:
    case ValueKind::Vec2:
    case ValueKind::Vec3:
    case ValueKind::Vec4:
    case ValueKind::Color:
      // Keeps Get and Set inside the field: one of 8 bytes has the parts 0 and 1, and part 2 is
      // refused.
      return static_cast<size_t>(std::max(Part, 0)) < Type->Size / sizeof(float);
    default:
      return false;
  }
}

float ClipState::Binding::Get() const {
  if (IsActiveFlag) return Object && Object->IsActiveSelf();
  if (!HasPart()) return 0;
  if (IsEuler) {
    Vec3 degrees = static_cast<Transform*>(Owner.Get())->LocalEuler();
    return (&degrees.x)[std::max(Part, 0)];
  }
  if (Type->Kind == ValueKind::Bool) return *static_cast<bool*>(Value);
  if (const std::vector<float>* list = Numbers()) {
    return Part < static_cast<int>(list->size()) ? (*list)[Part] : 0;
  }
  if (Type->Kind == ValueKind::Int) return static_cast<float>(*static_cast<int*>(Value));
  return static_cast<float*>(Value)[std::max(Part, 0)];
}

void ClipState::Binding::Set(float value) {
  if (IsActiveFlag) {
    // A blended flag is a fraction, and the object is active from one half on.
    if (Object) Object->SetActive(value >= 0.5f);
    return;
  }
  if (!HasPart()) return;
  if (IsEuler) {
    auto* transform = static_cast<Transform*>(Owner.Get());
    // The three angles make up one rotation, so the other two are read and written back with the
    // new one.
    Vec3 degrees = transform->LocalEuler();
    (&degrees.x)[std::max(Part, 0)] = value;
    return transform->SetLocalEuler(degrees);
  }
  // An unchanged value does not trouble the component with OnFieldsSet. A missing list entry reads
  // as 0, so a 0 does not lengthen the list.
  if (Get() == value) return;
  if (std::vector<float>* list = Numbers()) {
    // A list of 2 numbers grows to 5 for part 4, with zeros in between.
    list->resize(std::max<size_t>(list->size(), Part + 1));
    (*list)[Part] = value;
  } else if (Type->Kind == ValueKind::Bool) {
    *static_cast<bool*>(Value) = value >= 0.5f;
  } else if (Type->Kind == ValueKind::Int) {
    *static_cast<int*>(Value) = static_cast<int>(std::lround(value));
  } else {
    static_cast<float*>(Value)[std::max(Part, 0)] = value;
  }
  Owner->OnFieldsSet();
}

void ClipState::Binding::SetResource(const ClipResource& resource) {
  if (!Owner || !Type || Type->Kind != ValueKind::Ref) return;
  // Kept in the clip's own key, so all players of the clip share one loaded asset. If nothing was
  // found, the next call tries again.
  if (!resource.Found) {
    detail::AssetPlaceScope scope(resource.Place);
    resource.Found = detail::LoadAsset(Type->Element().Name, resource.Path);
  }
  auto& held = *static_cast<detail::AnyRef*>(Value);
  if (held.Link == resource.Found.Raw().Link) return;
  held = resource.Found.Raw();
  Owner->OnFieldsSet();
}

void ClipPlayer::SetDefaultClip(const Ref<Clip>& clip) {
  _defaultClip = clip;
  if (clip && !Find(clip->Name())) AddClip(clip, clip->Name());
}

std::vector<std::string> ClipPlayer::Tags() const {
  std::vector<std::string> tags;
  for (auto& state : _states) tags.push_back(state->_tag);
  return tags;
}

const ClipState* ClipPlayer::Find(const std::string& tag) const {
  for (auto& state : _states) {
    if (state->_tag == tag) return state.get();
  }
  return nullptr;
}

// The states are held by pointer, so the result stays valid while others are added; RemoveClip
// ends it.
ClipState* ClipPlayer::State(const std::string& tag) { return const_cast<ClipState*>(Find(tag)); }

void ClipPlayer::AddClip(const Ref<Clip>& clip, const std::string& tag) {
  if (!clip) return;
  ClipState* state = State(tag);
  if (!state) state = _states.emplace_back(std::make_unique<ClipState>()).get();
  // The state is emptied in place, so pointers to it remain good, while its time, speed and
  // bindings begin anew.
  const ClipState before = std::exchange(*state, {});
  state->_tag = tag;
  state->_clip = clip;
  state->_wrap = clip->Wrap();
  if (!before._isPlaying) return;
  // Must come before the two lines below, since it sets full weight and no fade.
  StartState(*state);
  state->_weight = before._weight;  // a fade goes on
  state->_fade = before._fade;
}

void ClipPlayer::RemoveClip(const std::string& tag) {
  std::erase_if(_states, [&](auto& state) { return state->_tag == tag; });
}

void ClipPlayer::StartState(ClipState& state) {
  // One that is playing already is not fresh again, so its events at the start are not repeated.
  // The time is left alone, which lets a caller set it before Play.
  if (!state._isPlaying) state._isFresh = true;
  state._isPlaying = true;
  state._weight = 1;
  state._fade = 0;
}

void ClipPlayer::StopState(ClipState& state) {
  state._isPlaying = false;
  state._time = 0;
  state._weight = 0;
  state._fade = 0;
}

void ClipPlayer::Play(const std::string& tag) {
  ClipState* next = State(tag);
  if (!next) return;
  // A tag that is not known has returned above and leaves the queue as it was.
  _queue.clear();
  _left.clear();
  for (auto& state : _states) {
    if (state.get() != next && state->_isPlaying) StopState(*state);
  }
  StartState(*next);
}

void ClipPlayer::CrossFade(const std::string& tag, float seconds) {
  ClipState* next = State(tag);
  if (!next) return;
  _queue.clear();
  bool isAlone = true;
  for (auto& state : _states) isAlone = isAlone && (state.get() == next || !state->_isPlaying);
  // It goes on undisturbed if it plays alone or is fading in already.
  if (next->_isPlaying && (isAlone || next->_fade > 0)) return;
  // With nothing to fade from, it starts at full weight.
  if (seconds <= 0 || (isAlone && _left.empty())) return Play(tag);
  for (ClipState& state : _left) state._fade = -state._weight / seconds;
  for (auto& state : _states) {
    if (!state->_isPlaying) continue;
    // Whatever the weight, it reaches 0 after the given seconds: 0.6 over 2 seconds falls by 0.3 a
    // second.
    state->_fade = -state->_weight / seconds;
    if (state->_weight <= 0 && state.get() != next) StopState(*state);  // it had not begun to fade in
  }
  // One that was fading out turns round at its present weight: from 0.4 it rises by 0.6 over the
  // whole time.
  float weight = next->_isPlaying ? next->_weight : 0;
  StartState(*next);
  next->_weight = weight;
  next->_fade = (1 - weight) / seconds;
}

void ClipPlayer::QueueCrossFade(const std::string& tag, float seconds) {
  if (!State(tag)) return;
  Queued queued{tag, seconds, {}};
  for (auto& state : _states) {
    if (state->_isPlaying) queued.After.push_back(state->_tag);
  }
  // Waiting for the earlier ones too keeps the queue in order. A looping clip holds it up until
  // something stops that clip.
  for (auto& earlier : _queue) queued.After.push_back(earlier.Tag);
  _queue.push_back(std::move(queued));
}

void ClipPlayer::Stop() {
  _queue.clear();
  _left.clear();
  for (auto& state : _states) StopState(*state);
}

void ClipPlayer::Stop(const std::string& tag) {
  // The queue is kept, so what waited for this clip alone begins in the next Step.
  if (ClipState* state = State(tag)) StopState(*state);
}

bool ClipPlayer::IsPlaying() const {
  return std::any_of(_states.begin(), _states.end(), [](auto& state) { return state->_isPlaying; });
}

bool ClipPlayer::IsPlaying(const std::string& tag) const {
  const ClipState* state = Find(tag);
  return state && state->_isPlaying;
}

void ClipPlayer::OnCreate() {
  for (auto& clip : _clips) AddClip(clip.Clip, clip.Tag.empty() && clip.Clip ? clip.Clip->Name() : clip.Tag);
  // Comes after the list, so a clip listed under the same tag is not replaced.
  SetDefaultClip(_defaultClip);
}

void ClipPlayer::OnActivate() {
  livePlayers.Add(*this);
  if (!_playOnStart) return;
  // Play does not rewind a state that is still playing from before.
  if (ClipState* state = State(DefaultTag())) state->_time = 0;
  Play();
}

void ClipPlayer::OnDeactivate() { livePlayers.Remove(*this); }

// Moves a state on and gathers the events that it passes.
void ClipPlayer::Advance(ClipState& state, float seconds, std::vector<ClipEvent>& events) {
  float length = state.Length(), from = state._time, step = state._speed * seconds;
  // With speed 0 the time stays as it was set by hand, and no events are passed.
  if (step == 0) {
    state._isFresh = false;
    return;
  }
  bool reachesEnd = step > 0 ? from + step >= length : from + step <= 0;
  // Who waits for the end must see a time above 0 before it reads 0 again.
  if (state._wrap == WrapMode::Once && state._isFresh && reachesEnd) {
    // With length 1, a first step of 5 from 0 leads to 0.5; the end is left to the next step.
    step = step > 0 ? (length - from) / 2 : -from / 2;
    reachesEnd = false;
  }
  bool wasFresh = std::exchange(state._isFresh, false);
  float to = from + step;
  // The time of a loop keeps growing, so that GatherEvents can count its laps. Pose wraps it.
  if (state._wrap != WrapMode::Loop) to = std::clamp(to, 0.0f, std::max(length, 0.0f));
  state._clip->GatherEvents(from, to, wasFresh, state._wrap == WrapMode::Loop, events);
  state._time = to;
  if (state._wrap == WrapMode::Once && reachesEnd) state._isPlaying = false;  // posed once more, then rewound
}

void ClipPlayer::Bind(ClipState& state) {
  if (state._bones.size() != state._clip->Bones().size()) state._bones = _blend.Find(*Transform(), *state._clip);
  auto& tracks = state._clip->Tracks();
  // The numbers differ after AddClip has emptied the state, and then the tracks are looked up
  // anew.
  if (state._bindings.size() == tracks.size()) return;
  state._bindings.clear();
  const std::vector<ClipState*> shown = Shown();
  auto known = [&](const ClipState::Binding& wanted) -> std::shared_ptr<ClipState::Binding> {
    for (ClipState* other : shown) {
      for (auto& binding : other->_bindings) {
        if (binding->IsSame(wanted)) return binding;
      }
    }
    return nullptr;
  };
  for (auto& track : tracks) {
    auto binding = ClipState::Binding::Find(*SceneObject(), track);
    // With bindings of their own, two states would each write the field and the later would win,
    // instead of a blend.
    auto shared = known(*binding);
    state._bindings.push_back(shared ? shared : binding);
  }
}

std::vector<ClipState*> ClipPlayer::Shown() {
  std::vector<ClipState*> shown;
  for (auto& state : _states) shown.push_back(state.get());
  for (ClipState& state : _left) shown.push_back(&state);
  return shown;
}

void ClipPlayer::Pose() {
  const std::vector<ClipState*> shown = Shown();
  for (ClipState* state : shown) {
    if (state->_weight <= 0 || !state->_clip) continue;
    Bind(*state);
    float time = state->_time, length = state->Length();
    // With length 1, 2.25 becomes 0.25 and -0.25 becomes 0.75.
    if (state->_wrap == WrapMode::Loop && length > 0) time -= std::floor(time / length) * length;
    _blend.Add(*state->_clip, state->_bones, time, state->_weight);
    auto& tracks = state->_clip->Tracks();
    for (size_t i = 0; i < tracks.size(); i++) {
      if (tracks[i].Resources.empty()) {
        state->_bindings[i]->Sum += tracks[i].Values.At(time) * state->_weight;
        state->_bindings[i]->Weights += state->_weight;
        continue;
      }
      // References cannot be mixed, so a clip shows its own from half the weight on.
      if (state->_weight >= 0.5f) state->_bindings[i]->SetResource(tracks[i].ResourceAt(time));
    }
  }
  _blend.Show();
  for (ClipState* state : shown) {
    for (auto& binding : state->_bindings) {
      if (binding->Weights <= 0) continue;
      // Divided by the weights that met here: a field that one clip alone moves gets its full
      // value even at weight 0.3.
      float value = binding->Sum / binding->Weights;
      // A shared binding turns up again with the next state; without weight it is then skipped.
      binding->Sum = binding->Weights = 0;
      binding->Set(value);
    }
  }
}

void ClipPose::Move(SceneObject& root, const Ref<Clip>& clip, float from, float to, bool withStart, float share) {
  if (_clip != clip || _root != &root) {
    _clip = clip;
    _root = root;
    _bindings.clear();
    for (auto& track : clip->Tracks()) _bindings.push_back(ClipState::Binding::Find(root, track));
    // The places belong to the old object's bones, so this list is emptied before Find fills it
    // again.
    _blend = {};
    _bones = _blend.Find(*root.Transform(), *clip);
  }
  float length = clip->Length();
  bool isLoop = clip->Wrap() == WrapMode::Loop && length > 0;
  if (!isLoop) {
    // Past the end both times become the length, and the last event is not called again.
    from = Clamp(from, 0, length);
    to = Clamp(to, 0, length);
  }
  // Posed before the events, so the methods they call find the object already moved.
  Show(isLoop ? to - std::floor(to / length) * length : to, share);
  std::vector<ClipEvent> events;
  clip->GatherEvents(from, to, withStart, isLoop, events);
  CallEvents(_root, events);
}

void ClipPose::Show(float time, float share) {
  _blend.Add(*_clip, _bones, time, 1);
  _blend.Show(share);
  for (size_t i = 0; i < _bindings.size(); i++) {
    const ClipTrack& track = _clip->Tracks()[i];
    if (!track.Resources.empty()) {
      if (share >= 0.5f) _bindings[i]->SetResource(track.ResourceAt(time));
      continue;
    }
    float value = track.Values.At(time);
    // With a share of 0.25, a field at 4 goes to 5.5 when the clip has 10.
    _bindings[i]->Set(share < 1 ? Lerp(_bindings[i]->Get(), value, share) : value);
  }
}

void ClipPlayer::Fade(ClipState& state, float seconds) {
  state._weight = std::clamp(state._weight + state._fade * seconds, 0.0f, 1.0f);
  // A fade of 0 marks it as fully in. A fade out keeps its negative value, by which Step knows
  // that it is over.
  if (state._fade > 0 && state._weight >= 1) state._fade = 0;
}

void ClipPlayer::Step(float seconds) {
  std::vector<ClipEvent> events;
  std::vector<ClipState*> ended;
  bool isPlaying = false;
  for (auto& state : _states) {
    if (!state->_isPlaying) continue;
    isPlaying = true;
    Fade(*state, seconds);
    bool isFadedOut = state->_fade < 0 && state->_weight <= 0;
    Advance(*state, seconds, events);
    if (isFadedOut || !state->_isPlaying) ended.push_back(state.get());
  }
  if (isPlaying) {
    for (ClipState& state : _left) Fade(state, seconds);
    std::erase_if(_left, [](const ClipState& state) { return state._weight <= 0; });
    // Comes before the ended ones are stopped, as StopState takes the weight and time that their
    // last pose needs.
    Pose();
  } else {
    _left.clear();  // by now something else may have moved the bones
  }
  for (ClipState* state : ended) {
    // Copied with its weight and bindings, so the state itself is free for a new start or another
    // clip.
    if (state->_weight > 0) _left.push_back(*state);
    StopState(*state);
  }
  while (!_queue.empty()) {
    auto& after = _queue.front().After;
    if (std::any_of(after.begin(), after.end(), [&](auto& tag) { return IsPlaying(tag); })) break;
    Queued next = std::move(_queue.front());
    _queue.pop_front();
    // CrossFade empties the queue, so the rest is put aside and given back afterwards.
    auto rest = std::exchange(_queue, {});
    CrossFade(next.Tag, next.Seconds);
    _queue = std::move(rest);
  }
  // A method may play, stop or replace clips, so it is called when no loop above is still using
  // the states.
  CallEvents(SceneObject(), events);
}

void StepClips() {
  livePlayers.ForEach([](ClipPlayer& player) { player.Step(Time::Delta()); });
}

namespace {
const detail::FrameStep clipPlayerStep(detail::Moment::Clips, StepClips);
}  // namespace

}  // namespace engine
