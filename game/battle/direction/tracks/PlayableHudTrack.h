#pragma once
#include "engine/stream/Stream.h"
#include "engine/timeline/Timeline.h"

// Tells the HUD of the acting unit that a phase of its skill has come. One that a long step passes tells nothing.
class PlayableHudClip : public engine::ClipAsset {
public:
  enum class Kind { Main, Sub, Hit, Counter, CounterHit };
  using Controller = engine::CallbackOf<Kind>;

  Kind HudKind = Kind::Main;

  // Before the timeline plays.
  void SetController(Controller controller) { _controller = std::move(controller); }
  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;

private:
  Controller _controller;
  FIELDS(HudKind)
};
ENUM_NAMES(PlayableHudClip::Kind, Main, Sub, Hit, Counter, CounterHit)

// <PlayableHudTrack stream="Playable Hud Track">
//   <PlayableHudClip start="1.2" end="1.7" HudKind="Hit"/>
class PlayableHudTrack : public engine::Track {};
