/*
 * Looks up the camera timeline for a kind, taking the first matching row; an unknown kind is
 * logged and falls back.
 */
#include "game/battle/direction/start/BattleStartTimelineAssets.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/core/LogUtility.h"

REGISTER(BattleStartTimelineAssets);

engine::Ref<engine::Timeline> BattleStartTimelineAssets::GetTimelineAsset(
    Define::Timeline::BattleStartCameraKind kind) const {
  if (const auto* row = DirectionUtility::FirstRow(_assets, &TimelineAssets::Kind, kind)) return row->Timeline;
  LogUtility::LogError("BattleStartCameraKindと一致するタイムラインが見つかりません：" +
                       std::string(engine::NameOf(kind)));
  // The fallback is the first row's timeline, or an empty reference when the list has no rows.
  return _assets.empty() ? engine::Ref<engine::Timeline>() : _assets.front().Timeline;
}
