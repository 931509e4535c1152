/*
 * Runs a stored callback once when its clip's moment comes. SetAction fills the asset,
 * CreateBehaviour copies action and end time into the behaviour, and the mixer fires it, so an
 * action set after creation does not reach that play.
 */
#include "game/battle/direction/tracks/PlayableEventTrack.h"

#include "game/battle/direction/tracks/FiringMixer.h"

REGISTER(PlayableEventClip);
REGISTER(PlayableEventTrack);

namespace {

struct PlayableEventBehaviour : FiringBehaviour {
  engine::Callback Call;
};

class PlayableEventMixerBehaviour : public FiringMixer {
  // A playing clip fires at once, in its place by end time, so overdue clips that end earlier are
  // called before it.
  void OnFrame(engine::FrameInfo& info) override { FireDue(info, Playing(info)); }
  double OrderOf(const FiringBehaviour& clip) const override { return clip.EndTime; }
  void Notify(FiringBehaviour& clip) override { dynamic_cast<PlayableEventBehaviour&>(clip).Call(); }
};

}  // namespace

void PlayableEventClip::SetAction(engine::Callback action, double endTime) {
  _action = std::move(action);
  _endTime = endTime;
}

std::shared_ptr<engine::ClipBehaviour> PlayableEventClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<PlayableEventBehaviour>();
  behaviour->Call = _action;
  behaviour->EndTime = _endTime;
  return behaviour;
}

std::shared_ptr<engine::ClipBehaviour> PlayableEventTrack::CreateMixer(engine::Director&) {
  return std::make_shared<PlayableEventMixerBehaviour>();
}
