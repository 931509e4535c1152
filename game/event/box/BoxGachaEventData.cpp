/*
 * Answers questions about the stored event data, such as which stage has an id or how much a
 * lineup still holds.
 */
#include "game/event/box/BoxGachaEventData.h"

#include "game/core/define/Path.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"

REGISTER(BoxGachaEventData);

BoxStageRecord BoxGachaEventData::GetBoxGachaStageByStageId(const std::string& stageId) const {
  for (const auto* stages : {&TopResponse.Value()->StageList, &BossBattleListResponse.Value()->StageList}) {
    auto found = std::ranges::find(*stages, stageId, [](const auto& stage) { return stage->Stage->StageId; });
    if (found != stages->end()) return *found;
  }
  return {};
}

// For the quest id "9_1" the guide's name ends in "_9_1".
std::string BoxGachaEventData::GetGuideCsvName() const { return Define::GuidePass::BoxGachaEvent + ("_" + QuestId); }

// Items with 3, 0 and 5 left give 8; a lineup without items gives 0.
int BoxGachaEventData::RemainCountOf(const BoxLineupRecord& lineup) {
  int count = 0;
  for (const auto& item : lineup->BoxItemList) count += item->RemainCount;
  return count;
}

// Read from the player's data at each call and not kept here, as draws use the tickets up.
engine::Rec<CorvaneServer::CommonItemResponse> BoxGachaEventData::Ticket(const char* moukoKind) {
  return Common::Data().User().GetQuestEventItem(moukoKind);
}
