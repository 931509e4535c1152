/*
 * Spreads a top answer over the window's fields and picks the next and the last stage from its
 * list.
 */
#include "game/raid/TeamRaidData.h"

#include <algorithm>

#include "game/net/records/Quests.h"

REGISTER(TeamRaidData);

void TeamRaidData::SetTop(const engine::Rec<CorvaneServer::TeamRaidResponse>& top) {
  CurrentQuestId = top->QuestId;
  MyTeamRank = top->TeamRank;
  MyTeamId = top->TeamId;
  ScheduleKind = top->ScheduleKind;
  CurrentLapCount = top->CurrentLapCount;
  // Emptied first, so an answer without stages leaves none from an earlier one.
  NextStage = LastStage = {};
  if (const auto& stages = top->StageList; !stages.empty()) {
    auto isCleared = [](const auto& stage) { return stage->Stage->HasCleared; };
    // The server's choice comes first, then the first stage not cleared, then the first of all.
    // With no id and stages 1 and 2 of 5 cleared, NextStage is 3 and LastStage is 2.
    auto next = std::ranges::find(stages, top->NextStageId, [](const auto& stage) { return stage->Stage->StageId; });
    if (next == stages.end()) next = std::ranges::find_if_not(stages, isCleared);
    NextStage = next != stages.end() ? *next : stages.front();
    auto last = std::find_if(stages.rbegin(), stages.rend(), isCleared);
    LastStage = last != stages.rend() ? *last : stages.back();
  }
  TeamRaidResponse.SetForced(top);
}
