#include "game/home/world/camera/HomeFlyThroughTimelineStore.h"

#include "engine/math/Random.h"
#include "game/core/LogUtility.h"

REGISTER(HomeFlyThroughTimelineStore);

std::span<const HomeFlyThroughTimelineStore::FlyThroughSetting> HomeFlyThroughTimelineStore::GetSettingList(
    FlyThroughKind kind) const {
  switch (kind) {
    case FlyThroughKind::MultipleA:
      return _multipleASettingList;
    case FlyThroughKind::MultipleB:
      return _multipleBSettingList;
    case FlyThroughKind::SingleTalking:
      return _singleTalkingSettingList;
    case FlyThroughKind::Customize:
      return _randomSettingList;
    default:
      LogUtility::Log("FlyThroughKindに対応するセッチングがなし");
      return {};
  }
}

std::vector<engine::Ref<engine::Timeline>> HomeFlyThroughTimelineStore::Matches(FlyThroughKind kind,
                                                                                int position) const {
  std::vector<engine::Ref<engine::Timeline>> matches;
  for (const FlyThroughSetting& setting : GetSettingList(kind)) {
    if (setting.FlyThroughKind == kind && setting.Position == position) matches.push_back(setting.TimelineAsset);
  }
  return matches;
}

engine::Ref<engine::Timeline> HomeFlyThroughTimelineStore::GetRandomTimelineAsset(FlyThroughKind kind,
                                                                                  int position) const {
  return GetTimelineAsset(kind, engine::Random::Int(0, static_cast<int>(Matches(kind, position).size())), position);
}

engine::Ref<engine::Timeline> HomeFlyThroughTimelineStore::GetTimelineAsset(FlyThroughKind kind, int directionIndex,
                                                                            int position) const {
  auto matches = Matches(kind, position);
  if (directionIndex >= 0 && directionIndex < std::ssize(matches)) return matches[directionIndex];
  LogUtility::Log("フライスルータイムラインが見つかりません");
  return {};
}
