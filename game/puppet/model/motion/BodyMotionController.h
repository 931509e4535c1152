#pragma once
#include "game/puppet/model/motion/MotionController.h"
#include "game/puppet/model/motion/MotionGroupHolder.h"

namespace Corvane::Core3d {

// The motions of a body: each returns to the idle when it ends. A callback comes once, at the end of its motion or
// when another interrupts it; so that of a loop comes only then.
class BodyMotionController : public MotionController {
public:
  MotionGroupHolder Group;

  // Begins with the idle.
  void Initialization(const Ref<engine::Clip>& idle) { PlayIdle(idle, {}, false, 0); }
  void Clear() { Group = {}; }

  // The offset is the share of the clip at which it begins.
  void Play(const std::string& clipName, bool crossFade, engine::Callback callback, float normalizeTimeOffset,
            float fadeLength);
  // Without a clip they play the one that they have.
  void PlayIdle(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlayOneShot(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade, AnimationWrapMode wrapMode,
                   float normalizeTimeOffset, float fadeLength);
  // The callback comes after every step.
  void PlaySequential(const std::vector<SequentialMotionHolder>& sequence, engine::Callback callback);
  // Lets the step that loops end, or the next that will.
  void SequentialLoopNext();

protected:
  static constexpr const char* IdleTag = "idle";
  static constexpr const char* OneShotTag = "oneshot";

  // What the body does between motions; empty for nothing.
  virtual std::string RestTag() const { return Group.Idle ? IdleTag : ""; }
  virtual bool RestsAfterSequence() const { return true; }
  // Gives the tag that it has put the clip under.
  virtual std::string AddOneShot(const Ref<engine::Clip>& clip, AnimationWrapMode wrapMode);
  // Keeps the state that has this clip already, with its speed.
  void ProvideClip(const Ref<engine::Clip>& clip, const std::string& tag, AnimationWrapMode wrapMode);
  // Play, for a controller that has been interrupted.
  void Begin(const std::string& tag, bool crossFade, engine::Callback callback, float offset, float fadeLength);

  bool _sequentialLoop = false;  // the present step of a sequence holds on

private:
  static engine::Routine PlayAnimation(engine::Component& parent, BodyMotionController* self, std::string tag);
  static engine::Routine PlaySequentialAnimation(engine::Component& parent, BodyMotionController* self,
                                                 std::vector<SequentialMotionHolder> sequence,
                                                 engine::Callback callback);
  void BeginStep(const SequentialMotionHolder& step, const std::string& tag);
  bool IsStepRunning(const SequentialMotionHolder& step, const std::string& tag);

  size_t _sequentialIndex = 0;   // of the next step's tag
  bool _sequentialNext = false;  // a release that no looping step has used up yet
};

// These creatures need nothing more.
using UniqueMotionController = BodyMotionController;
using OmnisMotionController = UniqueMotionController;
using AwabiMotionController = UniqueMotionController;

class FacialMotionController : public BodyMotionController {
public:
  // A loop that does not become the idle.
  void PlayLoop(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade, float normalizeTimeOffset);
};

}  // namespace Corvane::Core3d
