/*
 * Records how fast a player has won each stage and keeps the shortest time. A report counts only
 * for a stage just won, and the reader builds the same key of kind and stage as the writer.
 */
#include "server/battle/ClearTimes.h"

#include "game/core/define/Api.h"
#include "game/net/records/Quests.h"
#include "server/battle/Battle.h"
#include "server/core/Action.h"
#include "server/core/Call.h"

namespace server {

namespace {

struct BestClearTimes {
  std::map<std::string, int> Seconds;  // by ClearTimeKey
  FIELDS(Seconds)
};

std::string ClearTimeKey(QuestKind kind, const std::string& stageId) { return engine::NameOf(kind) + ":" + stageId; }

void UpdateClearTime(Call& call, const QuestSelectorUpdateClearTimeRequest& request) {
  Require(request.ClearTime >= 1, "no battle is that short");
  Require(Battle::HasJustWon(call, request.QuestKind, request.StageId), "that stage was not just won");
  // A missing entry is created as 0, which means no time yet; the check for at least 1 keeps a
  // reported time from looking like that.
  int& best = call.Edit<BestClearTimes>().Seconds[ClearTimeKey(request.QuestKind, request.StageId)];
  if (best == 0 || request.ClearTime < best) best = request.ClearTime;
}

const ActionTable clearTimeActions{{Define::Battle::Const::Uri::QuestBattle::ApiUpdateClearTime, UpdateClearTime}};

}  // namespace

int BestClearTimeOf(Call& call, QuestKind kind, const std::string& stageId) {
  auto& times = call.Mine<BestClearTimes>().Seconds;
  auto found = times.find(ClearTimeKey(kind, stageId));
  return found == times.end() ? 0 : found->second;
}

}  // namespace server
