#pragma once
#include "engine/timeline/Timeline.h"
#include "game/stage/effects/TrailSet.h"

class PlayableTrailComponent;

// Flies the trails of a component to their targets, and leaves them there to fade.
class PlayableTrailClip : public engine::ClipAsset {
public:
  TrailSet::TrailKind TrailKind{};
  engine::ExposedRef<PlayableTrailComponent> TrailComponent;

  std::shared_ptr<engine::ClipBehaviour> CreateBehaviour(engine::Director& director) override;
  FIELDS(TrailKind, TrailComponent)
};
ENUM_NAMES(TrailSet::TrailKind, Main, Sub, Counter, Passive)

class PlayableTrailTrack : public engine::Track {};
