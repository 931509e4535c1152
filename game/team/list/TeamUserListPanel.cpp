/*
 * Shows players in a list, with panels for their number and for search conditions. Three kinds of
 * server record pass through one template into the same kind of row. The scroller gets the rows
 * before DataSetSubject fires, so a listener finds the list already set.
 */
#include "game/team/list/TeamUserListPanel.h"

#include "game/net/records/Teams.h"
#include "game/team/list/TeamUserListScroller.h"
#include "game/team/list/TeamUserNumberPanel.h"
#include "game/team/recruit/UserSearchConditionPanel.h"

REGISTER(TeamUserListPanel);

// Used both to initialize and to show, so a part added here gets both.
ComponentUiBase::Parts TeamUserListPanel::OwnParts() const {
  return {_userListScroller, _userNumberPanel, _userSearchConditionPanel};
}

void TeamUserListPanel::OnInitialization() { SetParentAndRootAndInitializationUis(*this, OwnParts()); }

void TeamUserListPanel::OnShow() { ShowUis(OwnParts()); }

void TeamUserListPanel::Refresh() { _userListScroller->Refresh(); }

template <class Entry>
void TeamUserListPanel::SetRows(const std::vector<engine::Rec<Entry>>& entries) {
  TeamUserListScroller::Rows rows;
  for (auto& entry : entries) {
    auto row = std::make_shared<TeamUserCellData>();
    // An entry with a UserProfile member is a wrapper and must also have HasScouted to compile;
    // any other entry is itself the row's profile.
    if constexpr (requires { entry->UserProfile; }) {
      row->Data = entry->UserProfile;
      row->HasScouted = entry->HasScouted;
    } else {
      row->Data = entry;
    }
    rows.push_back(row);
  }
  _userListScroller->SetData(std::move(rows));
  DataSetSubject.Next(true);
}

void TeamUserListPanel::SetData(const std::vector<engine::Rec<CorvaneServer::TeamUserResponse>>& users) {
  SetRows(users);
}

void TeamUserListPanel::SetData(const std::vector<engine::Rec<CorvaneServer::TeamUserSearchUserResponse>>& users) {
  SetRows(users);
}

void TeamUserListPanel::SetData(const std::vector<engine::Rec<CorvaneServer::UserProfileResponse>>& users) {
  SetRows(users);
}

void TeamUserListPanel::SetNumberCountData(size_t current, int max) {
  constexpr size_t mostBesideInvitation = 3;
  _userNumberPanel->SetData(static_cast<int>(current), max);
  // Three players or fewer show the invitation and a fourth hides it. The Ref may be empty, hence
  // the test.
  if (_invitation) _invitation->SetActive(current <= mostBesideInvitation);
}
