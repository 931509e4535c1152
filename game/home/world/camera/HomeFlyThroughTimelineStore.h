#pragma once
#include <span>

#include "engine/files/Resources.h"
#include "engine/timeline/Timeline.h"

// Over the group in two legs, from speaker to speaker, or free.
enum class FlyThroughKind { None, MultipleA, MultipleB, SingleTalking, Customize };
ENUM_NAMES(FlyThroughKind, None, MultipleA, MultipleB, SingleTalking, Customize)

// The flights of the camera at one place.
class HomeFlyThroughTimelineStore : public engine::DataAsset {
public:
  struct FlyThroughSetting {
    ::FlyThroughKind FlyThroughKind{};
    int Position = 0;  // of the speaker; 0 for the other kinds
    engine::Ref<engine::Timeline> TimelineAsset;
    FIELDS(FlyThroughKind, Position, TimelineAsset)
  };

  std::span<const FlyThroughSetting> GetSettingList(FlyThroughKind kind) const;
  // Both give none when there is no such flight.
  engine::Ref<engine::Timeline> GetRandomTimelineAsset(FlyThroughKind kind, int position) const;
  engine::Ref<engine::Timeline> GetTimelineAsset(FlyThroughKind kind, int directionIndex, int position) const;

private:
  std::vector<engine::Ref<engine::Timeline>> Matches(FlyThroughKind kind, int position) const;

  std::vector<FlyThroughSetting> _multipleASettingList, _multipleBSettingList, _singleTalkingSettingList;
  std::vector<FlyThroughSetting> _randomSettingList;
  FIELDS(_multipleASettingList, _multipleBSettingList, _singleTalkingSettingList, _randomSettingList)
};
