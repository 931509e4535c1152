/*
 * Moves the bound transform from each clip's trigger place to its target. Every clip stores its
 * own progress, and the mixer applies it for the first playing clip; when none plays, clips that
 * have ended put the transform at their target once. The places and the end time are copied at
 * creation, so they must be set before.
 */
#include "game/battle/direction/tracks/PlayableTransportTrack.h"

#include "engine/timeline/Director.h"
#include "game/battle/direction/tracks/FiringMixer.h"
#include "game/battle/direction/tracks/PlayableUtility.h"

REGISTER(PlayableTransportClip);
REGISTER(PlayableTransportTrack);

namespace {

// Its moment is its end, where it puts down what it has carried.
struct PlayableTransportBehaviour : FiringBehaviour {
  PlayableTransportClip::Place Trigger, Target;
  EasingUtility::EasingFunction EasingFunc = EasingUtility::Linear;
  float Progress = 0;

  // The mixer only reads this value, so the clip's frame has to run before the mixer's for the
  // position to be current.
  void OnFrame(engine::FrameInfo& info) override { Progress = PlayableUtility::GetPlayableProgress(info); }
  void Transport(engine::Transform& puppet, float rate) const {
    // At a rate of 1 the easing is bypassed, so the way ends exactly on the target whatever the
    // function returns. The rotation follows the plain rate without easing.
    puppet.SetPosition(engine::LerpFree(Trigger.Position, Target.Position, rate < 1 ? EasingFunc(0, 1, rate) : 1));
    puppet.SetLocalRotation(engine::Slerp(Trigger.LocalRotation, Target.LocalRotation, rate));
  }
};

class PlayableTransportMixerBehaviour : public FiringMixer {
  void OnFrame(engine::FrameInfo& info) override {
    _puppet = engine::Director::Convert<engine::Transform>(info.Binding);
    if (!_puppet) return;
    if (auto* playing = dynamic_cast<PlayableTransportBehaviour*>(Playing(info))) {
      playing->Transport(*_puppet, playing->Progress);
    } else {
      // Runs in order of end time: if one step passes ends at 1 and 2, the second target is
      // applied last and stays.
      FireDue(info, nullptr);
    }
  }
  void OnPause(engine::FrameInfo&) override {
    // Notify is called directly, because Fire would skip a clip that was already played or any
    // clip after the graph has stopped.
    if (_puppet && !Clips().empty()) Notify(*Clips().back().Behaviour);
  }
  double OrderOf(const FiringBehaviour& clip) const override { return clip.EndTime; }
  void Notify(FiringBehaviour& clip) override {
    // Uses _puppet unchecked; OnFrame and OnPause both test it before they get here.
    dynamic_cast<PlayableTransportBehaviour&>(clip).Transport(*_puppet, 1);
  }

  engine::Ref<engine::Transform> _puppet;
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableTransportClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<PlayableTransportBehaviour>();
  behaviour->Trigger = Trigger;
  behaviour->Target = Target;
  behaviour->EndTime = EndTime;
  behaviour->EasingFunc = EasingUtility::GetEasingFunc(EasingKind);
  return behaviour;
}

std::shared_ptr<engine::ClipBehaviour> PlayableTransportTrack::CreateMixer(engine::Director&) {
  return std::make_shared<PlayableTransportMixerBehaviour>();
}
