#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Timeline.h"

// The camera's sweep over the rivals of a wave, by kind.
class BattleStartTimelineAssets : public engine::DataAsset {
public:
  struct TimelineAssets {
    Define::Timeline::BattleStartCameraKind Kind{};
    engine::Ref<engine::Timeline> Timeline;
    FIELDS(Kind, Timeline)
  };

  // For a kind without one the first of all, with an error line.
  engine::Ref<engine::Timeline> GetTimelineAsset(Define::Timeline::BattleStartCameraKind kind) const;

private:
  std::vector<TimelineAssets> _assets;
  FIELDS(_assets)
};
