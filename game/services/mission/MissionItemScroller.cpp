/*
 * Lists the missions and ties each row's buttons to its mission. Receiving goes through the
 * window's controller, and the items in the answer go to the popup screen; the detail button opens
 * the popup with the mission's longer text. The list itself changes only when SetItemData is
 * called with new missions.
 */
#include "game/services/mission/MissionItemScroller.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Missions.h"
#include "game/services/mission/MissionController.h"
#include "game/services/mission/MissionDetailPopup.h"
#include "game/services/mission/MissionItemCellView.h"
#include "game/services/mission/MissionPopupScreen.h"
#include "game/services/mission/MissionWindow.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(MissionItemScroller);

void MissionItemScroller::SetItemData(const CorvaneServer::MissionGetMissionListResponse& missionList) {
  _missions = missionList.MissionList;
  Scroller->ReloadDataWithNoResize();
}

// The scroller works only below a MissionWindow, since it reaches the controller and popups
// through it.
MissionWindow& MissionItemScroller::Window() const { return *engine::As<MissionWindow>(RootWindow); }

void MissionItemScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  const auto& mission = _missions[dataIndex];
  // Both callbacks hold the mission record by value, so a click does not depend on _missions,
  // which a reload replaces.
  dynamic_cast<MissionItemCellView&>(cell).SetData(
      *mission, {.Receive = {*this, [this, mission] { Receive(mission->MissionId); }},
                 .ShowDetail = {*this, [this, mission] { ShowDetail(mission->DetailDescription); }}});
}

void MissionItemScroller::Receive(const std::string& missionId) {
  // The rewards appear once the answer is in. The controller has its own handler on the same call,
  // which reloads the categories.
  Window().MissionController()->Receive(missionId).Subscribe(
      *this, [this](const auto& received) { Window().MissionPopupScreen()->ShowRewards(received->ItemList); });
}

void MissionItemScroller::ShowDetail(const std::string& detailDescription) {
  Common::PopUp().Custom(Window().MissionPopupScreen()->MissionDetailPopup).SetDetail(detailDescription).Show();
}
