#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Puppet.h"

// The close-ups before a critical hit.
class SpecialPickupAsset : public engine::DataAsset {
public:
  struct TimelineAssets {
    Define::Battle::PlayerKind PlayerKind{};
    Define::Puppet::PuppetKind PuppetKind{};
    Define::Puppet::ScaleKind ScaleKind = Define::Puppet::ScaleKind::S;
    engine::Ref<engine::Timeline> Timeline;
    FIELDS(PlayerKind, PuppetKind, ScaleKind, Timeline)
  };

  // That of the scale, else that of S, else with an error line the first of all.
  engine::Ref<engine::Timeline> GetTimelineAsset(Define::Puppet::PuppetKind puppetKind,
                                                 Define::Battle::PlayerKind playerKind,
                                                 Define::Puppet::ScaleKind scaleKind) const;

private:
  std::vector<TimelineAssets> _assets;
  FIELDS(_assets)
};
