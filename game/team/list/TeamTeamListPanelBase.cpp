/*
 * Turns server records of teams into rows, hands them to the scroller and then signals
 * DataSetSubject. Both SetData overloads share one template, which tells the kinds of record apart
 * at compile time.
 */
#include "game/team/list/TeamTeamListPanelBase.h"

#include "game/net/records/Teams.h"
#include "game/team/list/TeamTeamListScroller.h"

void TeamTeamListPanelBase::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_teamListScroller}); }

void TeamTeamListPanelBase::OnShow() { _teamListScroller->Show(); }

template <class Entry>
void TeamTeamListPanelBase::SetRows(const std::vector<engine::Rec<Entry>>& entries) {
  TeamTeamListScroller::Rows rows;
  for (auto& entry : entries) {
    auto row = std::make_shared<TeamTeamCellData>();
    // An entry with a TeamProfile member is a wrapper and must also have HasSendJoinOffer to
    // compile; any other entry is itself the row's data.
    if constexpr (requires { entry->TeamProfile; }) {
      row->Data = entry->TeamProfile;
      row->HasSendJoinOffer = entry->HasSendJoinOffer;
    } else {
      row->Data = entry;
    }
    rows.push_back(row);
  }
  _teamListScroller->SetData(std::move(rows));
  // An empty list still reaches the scroller but sends no signal.
  if (!entries.empty()) DataSetSubject.Next(true);
}

void TeamTeamListPanelBase::SetData(const std::vector<engine::Rec<CorvaneServer::TeamProfileResponse>>& teams) {
  SetRows(teams);
}

void TeamTeamListPanelBase::SetData(const std::vector<engine::Rec<CorvaneServer::TeamTeamSearchTeamResponse>>& teams) {
  SetRows(teams);
}
