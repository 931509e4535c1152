#pragma once
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/BoneBlend.h"
#include "engine/animation/Clip.h"
#include "engine/object/SceneObject.h"

namespace engine {

// How one player stands in one of its clips.
struct ClipState {
  float Time() const { return _time; }  // not wrapped
  void SetTime(float time) { _time = time; }
  float NormalizedTime() const { return Length() > 0 ? _time / Length() : 0; }
  void SetNormalizedTime(float time) { _time = time * Length(); }
  float Speed() const { return _speed; }
  void SetSpeed(float speed) { _speed = speed; }
  float Length() const { return _clip ? _clip->Length() : 0; }
  WrapMode Wrap() const { return _wrap; }
  void SetWrap(WrapMode wrap) { _wrap = wrap; }
  const Ref<engine::Clip>& Clip() const { return _clip; }

private:
  friend class ClipPlayer;
  friend class ClipPose;
  std::string _tag;
  Ref<engine::Clip> _clip;
  WrapMode _wrap = WrapMode::Once;
  float _time = 0;
  float _speed = 1;
  float _weight = 0;
  float _fade = 0;  // change of the weight in a second
  bool _isPlaying = false;
  bool _isFresh = false;  // has not moved since it was started
  struct Binding;
  std::vector<std::shared_ptr<Binding>> _bindings;  // by track
  detail::BoneBlend::Places _bones;
};

// Moves an object and all below by a clip, for those who keep the time themselves.
class ClipPose {
public:
  // Shows the clip at `to` and calls the events since `from`; `withStart`: those at `from` too. The times are not
  // wrapped. A share below 1 blends with the present pose.
  void Move(SceneObject& root, const Ref<Clip>& clip, float from, float to, bool withStart, float share = 1);

private:
  void Show(float time, float share);

  Ref<Clip> _clip;
  Ref<SceneObject> _root;
  std::vector<std::shared_ptr<ClipState::Binding>> _bindings;
  detail::BoneBlend _blend;
  detail::BoneBlend::Places _bones;
};

struct TaggedClip {
  std::string Tag;
  Ref<engine::Clip> Clip;
  FIELDS(Tag, Clip)
};

// Plays clips on its object and all below.
class ClipPlayer : public Component {
public:
  const Ref<Clip>& DefaultClip() const { return _defaultClip; }
  void SetDefaultClip(const Ref<Clip>& clip);
  // Each time its object becomes active.
  bool PlayOnStart() const { return _playOnStart; }
  void SetPlayOnStart(bool plays) { _playOnStart = plays; }
  std::vector<std::string> Tags() const;
  // Null without such a clip.
  ClipState* State(const std::string& tag);

  // A tag used before gets the new clip and speed 1. The clip's wrap mode is copied.
  void AddClip(const Ref<Clip>& clip, const std::string& tag);
  void RemoveClip(const std::string& tag);

  // Stops the others and starts at the state's present time.
  void Play() { Play(DefaultTag()); }
  void Play(const std::string& tag);
  // The others fade out while they go on; those that have just ended do so in their last pose. Repeated for the state
  // that fades in or plays alone, it restarts nothing.
  void CrossFade(const std::string& tag, float seconds = 0.3f);
  // Starts when all states that play now have ended; a loop never does.
  void QueueCrossFade(const std::string& tag, float seconds = 0.3f);
  // Stops and rewinds.
  void Stop();
  void Stop(const std::string& tag);
  bool IsPlaying() const;
  bool IsPlaying(const std::string& tag) const;

  void OnCreate() override;
  void OnActivate() override;
  void OnDeactivate() override;
  FIELDS(AS(DefaultClip, _defaultClip), AS(PlayOnStart, _playOnStart), AS(Clips, _clips))

private:
  friend void StepClips();
  std::string DefaultTag() const { return _defaultClip ? _defaultClip->Name() : ""; }
  const ClipState* Find(const std::string& tag) const;
  void StartState(ClipState& state);
  void StopState(ClipState& state);
  void Step(float seconds);
  void Fade(ClipState& state, float seconds);
  void Advance(ClipState& state, float seconds, std::vector<ClipEvent>& events);
  void Pose();
  void Bind(ClipState& state);
  // All that may have a share in the pose.
  std::vector<ClipState*> Shown();

  Ref<Clip> _defaultClip;
  bool _playOnStart = false;
  std::vector<TaggedClip> _clips;
  std::vector<std::unique_ptr<ClipState>> _states;
  std::vector<ClipState> _left;  // as they ended, for the fade that follows
  detail::BoneBlend _blend;
  struct Queued {
    std::string Tag;
    float Seconds;
    std::vector<std::string> After;
  };
  std::deque<Queued> _queue;
};

}  // namespace engine
