/*
 * Carries out the mission requests and puts their answers into MissionData, whose observers redraw
 * the popup. The current category stored there decides the kind and group that a request names, so
 * it must be set before missions are listed or rewards received. A receipt lowers that category's
 * badge, marks that something was received and asks for the categories again, which in turn makes
 * the popup reload the missions.
 */
#include "game/services/mission/MissionController.h"

#include <climits>

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/framework/window/WindowBase.h"
#include "game/services/mission/MissionData.h"

REGISTER(MissionController);

namespace {

void TrackReceipt(const CorvaneServer::MissionReceiveRequest& request) {
  namespace Event = Define::AnalyticsTrackEvent::Mission;
  // Both ids match when they merely contain the constants; they need not be equal to them.
  auto isOf = [&](const char* groupId, const char* missionId) {
    return request.MissionGroupId.find(groupId) != std::string::npos &&
           request.MissionId.find(missionId) != std::string::npos;
  };
  if (isOf(Event::CompleteDailyMissionGroupId, Event::CompleteDailyMissionId)) {
    AnalyticsUtility::Track(Event::CompleteDailyLastMission);
  } else if (isOf(Event::CompleteBeginnerMissionGroupId, Event::CompleteBeginnerMissionId)) {
    AnalyticsUtility::Track(Event::CompleteBeginnerMission);
  }
}

}  // namespace

void MissionController::OnInitialization() { _missionData = RootWindow->GetData<MissionData>(); }

void MissionController::GetCategoryList() {
  // Event mode sends no request. The same value is set by force, so that observers run although it
  // has not changed.
  if (_missionData->IsEventMode) return _missionData->CategoryList.SetForced(_missionData->CategoryList.Value());
  _api.GetMissionCategoryList().Subscribe(*this, [this](const auto& list) { _missionData->CategoryList.Set(list); });
}

void MissionController::GetMissionList(const CorvaneServer::MissionCategoryResponse& category, bool withRefresh) {
  if (withRefresh) _missionData->MissionList.SetForced({});
  // This must precede the request, because CurrentKindText reads the kind that is stored here.
  _missionData->SetCurrentCategory(category);
  // The request goes through a single slot: MissionList is to hold the missions of the current
  // category, not a late answer for one the player has left.
  _listCall.Subscribe(_api.GetMissionList({CurrentKindText(), category.MissionGroupId}), *this,
                      [this](const auto& list) { _missionData->MissionList.Set(list); });
}

ApiCall<CorvaneServer::MissionReceiveResponse> MissionController::Receive(const std::string& missionId) {
  LowerBadge(1);
  CorvaneServer::MissionReceiveRequest request{CurrentKindText(), _missionData->CurrentMissionGroupId, missionId};
  // The request is captured by value, so the tracking names the mission that was asked for even if
  // the current category has changed by the time the answer comes.
  return _api.Receive(request).OnAnswer(*this, [this, request] {
    OnReceived();
    TrackReceipt(request);
  });
}

ApiCall<CorvaneServer::MissionReceiveAllResponse> MissionController::ReceiveAll() {
  // LowerBadge takes off no more than the badge holds, so INT_MAX brings any positive count to 0.
  LowerBadge(INT_MAX);
  return _api.ReceiveAll({CurrentKindText(), _missionData->CurrentMissionGroupId}).OnAnswer(*this, [this] {
    OnReceived();
  });
}

std::string MissionController::CurrentKindText() const {
  return std::to_string(static_cast<int>(_missionData->CurrentMissionCategoryKind));
}

void MissionController::LowerBadge(int by) {
  MissionData::Category category = _missionData->CurrentCategory();
  // The smaller number keeps the badge from going below zero: a badge of 3 lowered by 1 becomes 2,
  // and one of 0 stays 0. A current category that is not in the list is passed over.
  if (category.Has()) category.Edit().BadgeCount -= std::min(by, category->BadgeCount);
}

void MissionController::OnReceived() {
  // MissionWindow reads this when it closes, to decide whether to report the badge total.
  _missionData->HasReceivedReward = true;
  GetCategoryList();
}
