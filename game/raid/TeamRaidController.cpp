/*
 * Sits between the raid's screens and the server: it fills requests from the window's data and
 * writes the answers back there. Battle logs and rankings come in pages, which MergeRaidPage joins
 * into one sorted list; the ends of that list then give the base for the next request. The first
 * page of a list therefore has to be answered before a further one is asked for. User logs and
 * ranking rewards are only handed to the caller.
 */
#include "game/raid/TeamRaidController.h"

#include <algorithm>

#include "game/card/deck/DeckController.h"
#include "game/quest/QuestSelectData.h"
#include "game/raid/TeamRaidData.h"
#include "game/raid/TeamRaidWindow.h"

REGISTER(TeamRaidController);

namespace {

// The stored entries and the page's, by their key; of equal ones the stored entry stays.
template <class Answer, class Entry>
void MergeRaidPage(engine::Rx<engine::Rec<Answer>>& stored, const Answer& page, bool isFirst,
                   std::vector<engine::Rec<Entry>> Answer::*list, int Entry::*key) {
  // A first page starts from an empty answer and so drops what was stored. A further page works on
  // a copy of the stored answer, which must exist by then.
  Answer merged = isFirst ? Answer() : *stored.Value();
  auto& entries = merged.*list;
  auto keyOf = [key](const engine::Rec<Entry>& entry) { return (*entry).*key; };
  entries.insert(entries.end(), (page.*list).begin(), (page.*list).end());
  // The stored entries stand before the page's, and a stable sort keeps that order among equal
  // keys. Stored 3, 4, 5 and a page of 5, 6 give 3, 4, 5, 5, 6; unique then keeps the first 5, the
  // stored one. It compares neighbours only, so it needs the sort.
  std::ranges::stable_sort(entries, {}, keyOf);
  entries.erase(std::unique(entries.begin(), entries.end(), [&](auto& a, auto& b) { return keyOf(a) == keyOf(b); }),
                entries.end());
  // Set once the list is complete, so no reader meets it unsorted or with doubles.
  stored.SetForced(engine::Rec<Answer>::New(std::move(merged)));
}

}  // namespace

// Valid only while RootWindow is the raid's window, which is the case for a controller that this
// window holds.
TeamRaidWindow& TeamRaidController::Window() const { return *engine::As<TeamRaidWindow>(RootWindow); }
TeamRaidData& TeamRaidController::Data() const { return *Window().TeamRaidData(); }

ApiCall<CorvaneServer::TeamRaidResponse> TeamRaidController::GetTeamRaidTop() {
  return _api.TeamRaidGetTop().OnAnswer(*this, [this](const auto& top) { Data().SetTop(top); });
}

// Searches by the boss's number and not by its place in the list. The top answer must have come
// before.
void TeamRaidController::SelectCurrentBossData(int bossNumber) {
  const TeamRaidStageList& stages = Data().TeamRaidResponse.Value()->StageList;
  auto stage = std::ranges::find(stages, bossNumber, [](const auto& one) { return one->Boss->Number; });
  if (stage != stages.end()) Data().CurrentStageId = (*stage)->Stage->StageId;
}

ApiCall<CorvaneServer::TeamRaidBossDetailResponse> TeamRaidController::GetStageDetail(const std::string& questId,
                                                                                      const std::string& stageId) {
  return _api.GetStageDetail({questId, stageId}).OnAnswer(*this, [this](const auto& detail) {
    // The lap count is a plain field that tells nobody of a change, so it is written before the
    // two values that are published.
    Data().CurrentLapCount = detail->CurrentLapCount;
    Window().QuestSelectData()->CurrentStageData.Set(detail->Detail->Stage);
    Window().QuestSelectData()->CurrentQuestKind.Set(CorvaneServer::QuestKind::TeamRaid);
  });
}

// Leaves the request to the deck's controller instead of sending it through _api.
void TeamRaidController::GetLimitedCardIdList() { Window().DeckController()->GetLimitedCardIdList(); }

// The first page is asked for with base 0, a further one with the lowest id so far. If the log
// holds 41 to 60, the base is 41, and older entries are sorted in before it.
ApiCall<CorvaneServer::TeamRaidGetBattleLogListResponse> TeamRaidController::GetBattleLogList(bool isInitialized) {
  return _api
      .GetBattleLogList({isInitialized ? 0 : GetLastDamageLogId(), CorvaneServer::TeamRaidGetRankingKind::Higher})
      .OnAnswer(*this, [=, this](const auto& page) {
        MergeRaidPage(Data().TeamRaidGetBattleLogListResponse, *page, isInitialized,
                      &CorvaneServer::TeamRaidGetBattleLogListResponse::BattleLogList,
                      &CorvaneServer::TeamRaidBattleLogResponse::BattleLogId);
      });
}

// The list rises by id, so its front is the oldest entry that has been loaded, not the newest. An
// empty list gives 0, the same base as a first request.
int TeamRaidController::GetLastDamageLogId() const {
  const auto& logs = Data().TeamRaidGetBattleLogListResponse.Value()->BattleLogList;
  return logs.empty() ? 0 : logs.front()->BattleLogId;
}

ApiCall<CorvaneServer::TeamRaidGetUserBattleLogListResponse> TeamRaidController::GetUserBattleLogList(
    const std::string& userId) {
  return _api.GetUserBattleLogList({userId});
}

// The second request goes out only after the first call has been awaited. Both replace their
// lists.
engine::Routine TeamRaidController::GetTeamRanking() {
  co_await GetMyTeamRanking(CorvaneServer::TeamRaidGetRankingKind::Lower, true);
  co_await GetTopTeamRanking(true);
}

TeamRaidController::RankingCall TeamRaidController::GetMyTeamRanking(CorvaneServer::TeamRaidGetRankingKind kind,
                                                                     bool isInitialize) {
  return GetRankingPage(&TeamRaidData::MyTeamRaidGetTeamRankingResponse,
                        {isInitialize ? 0 : GetMyTeamBaseRank(kind), kind}, isInitialize);
}

// With ranks 11 to 60 loaded, Higher continues from 11 and Lower from 60. The result is at least
// 1, also for an empty list, so base 0 remains the mark of a first page.
int TeamRaidController::GetMyTeamBaseRank(CorvaneServer::TeamRaidGetRankingKind kind) const {
  const auto& teams = Data().MyTeamRaidGetTeamRankingResponse.Value()->RankingList;
  if (teams.empty()) return 1;
  return std::max((kind == CorvaneServer::TeamRaidGetRankingKind::Higher ? teams.front() : teams.back())->Rank, 1);
}

// This ranking starts at rank 1 and grows only downwards, so the direction is fixed and the base
// is the last rank loaded.
TeamRaidController::RankingCall TeamRaidController::GetTopTeamRanking(bool isInitialize) {
  return GetRankingPage(&TeamRaidData::TopTeamRaidGetTeamRankingResponse,
                        {isInitialize ? 1 : GetTopTeamBaseRank(), CorvaneServer::TeamRaidGetRankingKind::Lower},
                        isInitialize);
}

int TeamRaidController::GetTopTeamBaseRank() const {
  const auto& teams = Data().TopTeamRaidGetTeamRankingResponse.Value()->RankingList;
  return teams.empty() ? 0 : teams.back()->Rank;
}

TeamRaidController::RankingCall TeamRaidController::GetRankingPage(
    Ranking TeamRaidData::*ranking, const CorvaneServer::TeamRaidGetTeamRankingRequest& request, bool isInitialize) {
  // The captures are copies, since the answer may come after this method has returned. The member
  // pointer is applied to the data only then.
  return _api.GetTeamRanking(request).OnAnswer(*this, [=, this](const auto& page) {
    // Rank is the key, so the merged list has at most one entry for a rank.
    MergeRaidPage(Data().*ranking, *page, isInitialize, &CorvaneServer::TeamRaidGetTeamRankingResponse::RankingList,
                  &CorvaneServer::TeamRaidTeamRankingResponse::Rank);
  });
}

ApiCall<CorvaneServer::TeamRaidGetTeamRankingRewardListResponse> TeamRaidController::GetRankingReward() {
  return _api.GetTeamRankingRewardList();
}

ApiCall<CorvaneServer::TeamRaidGetTeamMemberListResponse> TeamRaidController::GetTeamMemberList(
    const std::string& questId) {
  return _api.GetTeamMemberList({questId.empty() ? Data().CurrentQuestId : questId})
      .OnAnswer(*this, [this](const auto& members) { Data().TeamRaidGetTeamMemberListResponse.SetForced(members); });
}

// Only an absent lap falls back to the current one; a lap of 0 is sent as it is. The answer
// replaces the history before it, since this list has no pages.
ApiCall<CorvaneServer::TeamRaidGetBattleHistoryListResponse> TeamRaidController::GetBattleHistoryList(
    const std::string& questId, const std::string& stageId, std::optional<int> lap) {
  return _api
      .GetBattleHistoryList({questId.empty() ? Data().CurrentQuestId : questId,
                             stageId.empty() ? Data().CurrentStageId : stageId, lap.value_or(Data().CurrentLapCount)})
      .OnAnswer(*this, [this](const auto& history) { Data().TeamRaidGetBattleHistoryListResponse.SetForced(history); });
}
