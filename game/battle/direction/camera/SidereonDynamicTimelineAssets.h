#pragma once
#include "engine/files/Resources.h"
#include "game/core/define/Puppet.h"

class BattlePuppet;

// The resting camera, wide shots, close-ups, and the wide shots of large creatures.
enum class SidereonTimelineKind { None, Multiple, Single, Siren, Arachne, Drake, Bit };
ENUM_NAMES(SidereonTimelineKind, None, Multiple, Single, Siren, Arachne, Drake, Bit)

// The camera work that plays while the player chooses.
class SidereonDynamicTimelineAssets : public engine::DataAsset {
public:
  using Timelines = std::vector<engine::Ref<engine::Timeline>>;

  struct SidereonTimelineAsset {
    SidereonTimelineKind TimelineKind{};
    Timelines TimelineAssets;
    FIELDS(TimelineKind, TimelineAssets)
  };
  struct OneSkinSidereonlTable {
    Define::Puppet::PuppetKind PuppetKind{};
    SidereonTimelineKind TimelineKind{};
    FIELDS(PuppetKind, TimelineKind)
  };

  // A kind without timelines is logged, and gives none.
  Timelines GetTimelineAssetList(SidereonTimelineKind kind) const;
  engine::Ref<engine::Timeline> GetRandomSidereonTimeline(SidereonTimelineKind kind) const;
  // Any of them for an index past the end.
  engine::Ref<engine::Timeline> GetSidereonTimeline(SidereonTimelineKind kind, int index) const;
  // The usual wide shots or those of one of these rivals, each kind as likely as the others.
  SidereonTimelineKind GetRandomMultipleTimelineKind(const std::vector<engine::Ref<BattlePuppet>>& puppets) const;

private:
  std::vector<SidereonTimelineAsset> _dynamicAssetList;
  std::vector<OneSkinSidereonlTable> _tableList;
  FIELDS(_dynamicAssetList, _tableList)
};
