#pragma once
#include "engine/files/Resources.h"

// Camera work over the whole party, on one of it, or both.
enum class VictoryDirectionKind { Multiple, Single, HyBrid };
ENUM_NAMES(VictoryDirectionKind, Multiple, Single, HyBrid)

class VictoryTimelineStore : public engine::DataAsset {
public:
  struct DirectionAsset {
    VictoryDirectionKind DirectionKind{};
    engine::Ref<engine::Timeline> TimelineAsset;
    FIELDS(DirectionKind, TimelineAsset)
  };

  std::vector<DirectionAsset> GetDirectionAsset(VictoryDirectionKind kind) const;
  // Both give none, with an error line, when the kind has no timelines.
  engine::Ref<engine::Timeline> GetRandomVictoryTimelineAsset(VictoryDirectionKind kind) const;
  // Any of them for an index past the end.
  engine::Ref<engine::Timeline> GetVictoryTimelineAsset(VictoryDirectionKind kind, int index) const;

private:
  std::vector<DirectionAsset> _multipleDirectionAsset, _singleDirectionAsset, _hybridDirectionAsset;
  FIELDS(_multipleDirectionAsset, _singleDirectionAsset, _hybridDirectionAsset)
};
