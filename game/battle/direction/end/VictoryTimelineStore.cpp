/*
 * Holds the victory timelines in one list for each kind and hands out one of them, by index or by
 * lot. Both getters go through GetDirectionAsset, which logs the error for a kind without
 * timelines.
 */
#include "game/battle/direction/end/VictoryTimelineStore.h"

#include "engine/timeline/Timeline.h"
#include "game/core/CollectionExtensions.h"
#include "game/core/LogUtility.h"

REGISTER(VictoryTimelineStore);

// Returns a copy, so callers cannot change the stored lists. A kind outside the three ends in the
// same error as an empty list.
std::vector<VictoryTimelineStore::DirectionAsset> VictoryTimelineStore::GetDirectionAsset(
    VictoryDirectionKind kind) const {
  using enum VictoryDirectionKind;
  std::vector<DirectionAsset> list;
  if (kind == Multiple) list = _multipleDirectionAsset;
  if (kind == Single) list = _singleDirectionAsset;
  if (kind == HyBrid) list = _hybridDirectionAsset;
  if (list.empty()) LogUtility::LogError("VictoryDirectionKindが一致してない");
  return list;
}

engine::Ref<engine::Timeline> VictoryTimelineStore::GetRandomVictoryTimelineAsset(VictoryDirectionKind kind) const {
  return CollectionExtensions::Random(GetDirectionAsset(kind)).TimelineAsset;
}

engine::Ref<engine::Timeline> VictoryTimelineStore::GetVictoryTimelineAsset(VictoryDirectionKind kind,
                                                                            int index) const {
  std::vector<DirectionAsset> list = GetDirectionAsset(kind);
  // With three timelines, 0 to 2 choose directly, while -1 or 3 draws by lot.
  return (index >= 0 && index < std::ssize(list) ? list[index] : CollectionExtensions::Random(list)).TimelineAsset;
}
