/*
 * Turns the clips of a hit track into a sequence of events for the controller set on each clip.
 * The asset's controller, times and event kind are copied into the behaviour at creation, so
 * SetController has to come first. The mixer orders clips by start time, and a clip's place in
 * that order decides which events it sends.
 */
#include "game/battle/direction/tracks/PlayableHitTrack.h"

#include "game/battle/direction/tracks/FiringMixer.h"

REGISTER(PlayableHitClip);
REGISTER(PlayableHitTrack);

namespace {

struct PlayableHitBehaviour : FiringBehaviour {
  PlayableHitClip::Controller Controller;
  double StartTime = 0;
  PlayableHitClip::EventKind EventKind{};
};

class PlayableHitMixerBehaviour : public FiringMixer {
  void OnFrame(engine::FrameInfo& info) override {
    Fire(Playing(info));
    FireDue(info, nullptr);
  }
  double OrderOf(const FiringBehaviour& clip) const override {
    return dynamic_cast<const PlayableHitBehaviour&>(clip).StartTime;
  }
  void Notify(FiringBehaviour& clip) override {
    using enum Define::Timeline::EventState;
    // Once the last clip has notified, the sequence is closed and no further clip sends events.
    if (_isLastNotify) return;
    auto& hit = dynamic_cast<PlayableHitBehaviour&>(clip);
    bool isFirst = &clip == Clips().front().Behaviour.get();
    _isLastNotify = &clip == Clips().back().Behaviour.get();
    if (isFirst) hit.Controller(BeginControlHit);
    // Three clips send BeginControlHit and a trigger, then a trigger, then EndControlHit. A single
    // clip is first and last at once and sends all three events itself.
    if (isFirst || !_isLastNotify) {
      hit.Controller(hit.EventKind == PlayableHitClip::EventKind::WithoutHud ? HitTriggerWithoutHud : HitTrigger);
    }
    if (_isLastNotify) hit.Controller(EndControlHit);
  }

  bool _isLastNotify = false;
};

}  // namespace

void PlayableHitClip::SetController(Controller controller, double startTime, double endTime) {
  _controller = std::move(controller);
  _startTime = startTime;
  _endTime = endTime;
}

std::shared_ptr<engine::ClipBehaviour> PlayableHitClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<PlayableHitBehaviour>();
  behaviour->Controller = _controller;
  behaviour->StartTime = _startTime;
  behaviour->EndTime = _endTime;
  behaviour->EventKind = HitEventKind;
  return behaviour;
}

std::shared_ptr<engine::ClipBehaviour> PlayableHitTrack::CreateMixer(engine::Director&) {
  return std::make_shared<PlayableHitMixerBehaviour>();
}
