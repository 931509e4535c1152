/*
 * Poses the bound animator's object from the clips that play, blended by weight. Each clip's
 * behaviour keeps its place in the animation, and the mixer moves it on every step.
 */
#include "engine/timeline/AnimationTrack.h"

#include "engine/animation/Animator.h"
#include "engine/timeline/ClipBehaviour.h"
#include "engine/timeline/Director.h"

namespace engine {

REGISTER(AnimationClip);
REGISTER(AnimationTrack);

namespace {

struct PosingBehaviour : ClipBehaviour {
  Ref<Clip> Played;
  ClipPose Pose;
  float Time = 0;
  bool IsFresh = true;

  void OnPlay(FrameInfo&) override {
    Time = 0;
    IsFresh = true;
  }
};

class PosingMixer : public ClipBehaviour {
  void OnFrame(FrameInfo& info) override {
    auto animator = Director::Convert<Animator>(info.Binding);
    if (!animator || !animator->IsLive()) return;
    Ref<SceneObject> object = animator->SceneObject();
    float sum = 0;
    for (auto& input : info.Inputs) {
      // The cast is unchecked, so clips on this track must make a PosingBehaviour or none.
      auto* clip = static_cast<PosingBehaviour*>(input.Behaviour.get());
      if (!clip || !clip->Played || input.Weight <= 0 || !object) continue;
      // Each takes its part of all so far, which ends in the average by weight.
      sum += input.Weight;
      // A clip at weight 0 was skipped above and kept its old time, so its next move covers that
      // span as well.
      float from = std::exchange(clip->Time, static_cast<float>(input.LocalTime));
      // Weights of 0.25 and 0.75 give shares of 1 and then 0.75, which leaves 0.25 of the first
      // pose.
      clip->Pose.Move(*object, clip->Played, from, clip->Time, std::exchange(clip->IsFresh, false), input.Weight / sum);
      animator->LeaveToTimeline();
    }
  }
};

}  // namespace

std::shared_ptr<ClipBehaviour> AnimationClip::CreateBehaviour(Director&) {
  auto behaviour = std::make_shared<PosingBehaviour>();
  behaviour->Played = _clip;
  return behaviour;
}

double AnimationClip::NaturalDuration() const { return _clip ? _clip->Length() : Unbounded; }

std::shared_ptr<ClipBehaviour> AnimationTrack::CreateMixer(Director&) { return std::make_shared<PosingMixer>(); }

}  // namespace engine
