/*
 * Picks the close-up timeline for a unit's kind, side and scale from the rows of the asset, where
 * the earliest matching row wins.
 */
#include "game/battle/direction/camera/SpecialPickupAsset.h"

#include "engine/timeline/Timeline.h"
#include "game/core/LogUtility.h"

REGISTER(SpecialPickupAsset);

engine::Ref<engine::Timeline> SpecialPickupAsset::GetTimelineAsset(Define::Puppet::PuppetKind puppetKind,
                                                                   Define::Battle::PlayerKind playerKind,
                                                                   Define::Puppet::ScaleKind scaleKind) const {
  // The whole table is searched for the exact scale before S is tried, so an S row standing
  // earlier cannot win over an exact one.
  for (auto scale : {scaleKind, Define::Puppet::ScaleKind::S}) {
    for (const TimelineAssets& row : _assets) {
      if (row.PuppetKind == puppetKind && row.PlayerKind == playerKind && row.ScaleKind == scale) return row.Timeline;
    }
  }
  LogUtility::LogError("PuppetKindとPlayerKindのSpecialPickupのタイムラインアセットが見つかりません：" +
                       std::string(engine::NameOf(puppetKind)) + " " + std::string(engine::NameOf(playerKind)));
  // With no rows the result is an empty reference, since front() must not be called on an empty
  // list.
  return _assets.empty() ? engine::Ref<engine::Timeline>() : _assets.front().Timeline;
}
