/*
 * Calls the clip's controller with its HUD kind on the first frame the behaviour gets and ignores
 * later ones. Controller and kind are copied at creation, and a new behaviour starts with its flag
 * clear.
 */
#include "game/battle/direction/tracks/PlayableHudTrack.h"

#include "engine/timeline/ClipBehaviour.h"

REGISTER(PlayableHudClip);
REGISTER(PlayableHudTrack);

namespace {

struct PlayableHudBehaviour : engine::ClipBehaviour {
  PlayableHudClip::Controller Controller;
  PlayableHudClip::Kind HudKind{};
  bool IsClipPlayed = false;

  void OnFrame(engine::FrameInfo&) override {
    if (!std::exchange(IsClipPlayed, true)) Controller(HudKind);
  }
};

}  // namespace

std::shared_ptr<engine::ClipBehaviour> PlayableHudClip::CreateBehaviour(engine::Director&) {
  auto behaviour = std::make_shared<PlayableHudBehaviour>();
  behaviour->Controller = _controller;
  behaviour->HudKind = HudKind;
  return behaviour;
}
