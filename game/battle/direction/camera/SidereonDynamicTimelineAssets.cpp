/*
 * Picks timelines for the choosing camera from two tables: one lists the timelines of each kind,
 * the other gives the kind of wide shot that belongs to a puppet kind. Both ways of getting a
 * timeline go through GetTimelineAssetList, so a missing kind is logged in one place.
 */
#include "game/battle/direction/camera/SidereonDynamicTimelineAssets.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/puppet/BattlePuppet.h"
#include "game/core/CollectionExtensions.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"

REGISTER(SidereonDynamicTimelineAssets);

SidereonDynamicTimelineAssets::Timelines SidereonDynamicTimelineAssets::GetTimelineAssetList(
    SidereonTimelineKind kind) const {
  const auto* row = DirectionUtility::FirstRow(_dynamicAssetList, &SidereonTimelineAsset::TimelineKind, kind);
  // A row without timelines is treated like a missing row.
  if (row && !row->TimelineAssets.empty()) return row->TimelineAssets;
  LogUtility::LogError("SidereonTimelineKindが一致してない");
  return {};
}

engine::Ref<engine::Timeline> SidereonDynamicTimelineAssets::GetRandomSidereonTimeline(
    SidereonTimelineKind kind) const {
  return CollectionExtensions::Random(GetTimelineAssetList(kind));
}

engine::Ref<engine::Timeline> SidereonDynamicTimelineAssets::GetSidereonTimeline(SidereonTimelineKind kind,
                                                                                 int index) const {
  Timelines list = GetTimelineAssetList(kind);
  // The signed size lets a negative index fail the test too: of three timelines, 0 to 2 are taken
  // as asked, while -1 and 3 give a random one.
  return index >= 0 && index < std::ssize(list) ? list[index] : CollectionExtensions::Random(list);
}

SidereonTimelineKind SidereonDynamicTimelineAssets::GetRandomMultipleTimelineKind(
    const std::vector<engine::Ref<BattlePuppet>>& puppets) const {
  // Starting with the usual kind means that the list is never empty, even without rivals.
  std::vector<SidereonTimelineKind> kinds{SidereonTimelineKind::Multiple};
  for (const auto& puppet : puppets) {
    if (!puppet) continue;
    const auto* row = DirectionUtility::FirstRow(_tableList, &OneSkinSidereonlTable::PuppetKind, puppet->PuppetKind());
    // Two rivals of one kind add it once, so numbers do not raise its chance. A puppet without a
    // row adds nothing.
    if (row) GenericUtility::AddUnique(kinds, row->TimelineKind);
  }
  return GenericUtility::RandomAt(kinds);
}
