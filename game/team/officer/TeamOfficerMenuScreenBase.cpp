/*
 * Requests the member list on opening and feeds it to the lists of all tabs. The response kept in
 * TeamData is the shared state: its arrivals drive SetData, so a later change reaches each list by
 * the same path.
 */
#include "game/team/officer/TeamOfficerMenuScreenBase.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/list/TeamUserListPanel.h"

void TeamOfficerMenuScreenBase::OnInitialization() {
  TeamTabScreenBase::OnInitialization();
  std::vector<engine::Stream<bool>> filled;
  for (auto& panel : _listPanels) filled.push_back(panel->DataSetSubject);
  TeamData& data = *Window()->TeamData();
  TeamData::Arrivals(data.TeamTeamGetUserListResponse).Subscribe(*this, [this](const auto& members) {
    SetData(*members);
  });
  // Both the subscription and the readiness are set up before the request below, so its answer
  // finds them in place.
  BecomeReadyAfter(filled);
  Window()->TeamController()->GetTeamUserList(data.TeamProfileResponse.Value()->TeamId, OnOpeningError());
}

void TeamOfficerMenuScreenBase::SetData(const CorvaneServer::TeamTeamGetUserListResponse& members) {
  for (auto& panel : _listPanels) {
    panel->SetData(members.UserList);
    panel->SetNumberCountData(members.UserList.size(), Window()->TeamData()->MaxMemberCount);
  }
}
