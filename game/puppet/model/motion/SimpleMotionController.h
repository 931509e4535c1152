#pragma once
#include "game/puppet/model/motion/BodyMotionController.h"

namespace Corvane::Core3d {

// The motions of a body that fights. While it is broken down it rests in its breakdown instead of its idle.
class SimpleMotionController : public BodyMotionController {
public:
  // Takes the clips with their own wrap modes, and begins with the idle unless something plays.
  void Initialization(const MotionGroupHolder& group);
  // Under the tag of one of the group's clips it takes that one's place.
  void AddClip(const Ref<engine::Clip>& clip, const std::string& tagName,
               AnimationWrapMode wrapMode = AnimationWrapMode::Default) override;

  bool IsBreak() const { return _isBreak; }
  // Shows at once between motions, else at the end of the present one.
  void SetBreakdown(bool flag);

  // When the group lacks the clip, nothing plays and the callback never comes.
  using BodyMotionController::PlayIdle;
  void PlayIdle(engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlayArts(engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlayMagic(engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlaySupport(engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlayDamage(engine::Callback callback, bool crossFade, float normalizeTimeOffset);
  void PlayDeath(engine::Callback callback, bool crossFade, float normalizeTimeOffset);

private:
  using GroupClip = Ref<engine::Clip> MotionGroupHolder::*;

  std::string RestTag() const override;
  bool RestsAfterSequence() const override { return Group.Idle && Group.Breakdown; }
  std::string AddOneShot(const Ref<engine::Clip>& clip, AnimationWrapMode wrapMode) override;
  void PlayOfGroup(GroupClip clip, engine::Callback callback, bool crossFade, float offset);

  bool _isBreak = false;
  int _oneShotIndex = 0;
};

using BurstMotionController = SimpleMotionController;

}  // namespace Corvane::Core3d
