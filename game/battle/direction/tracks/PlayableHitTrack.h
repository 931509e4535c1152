#pragma once
#include "engine/stream/Stream.h"
#include "engine/timeline/Timeline.h"
#include "game/core/define/Timeline.h"

// The moment at which one hit of a skill lands.
class PlayableHitClip : public engine::ClipAsset {
public:
  enum class EventKind { Default, WithoutHud };
  using Controller = engine::CallbackOf<Define::Timeline::EventState>;

  EventKind HitEventKind = EventKind::Default;

  // Before the timeline plays: who hears of the hits, and the clip's own times.
  void SetController(Controller controller, double startTime, double endTime);
  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;

private:
  Controller _controller;
  double _startTime = 0;
  double _endTime = 0;
  FIELDS(HitEventKind)
};
ENUM_NAMES(PlayableHitClip::EventKind, Default, WithoutHud)

// Its first clip begins the hits and is one, its last ends them and is none: n + 1 clips give n hits, one gives one.
class PlayableHitTrack : public engine::Track {
public:
  std::shared_ptr<engine::ClipBehaviour> CreateMixer(engine::Director& director) override;
};
