/*
 * Shows the players found by the search in one list and asks for them again when the team's scouts
 * change. Replies come back through TeamData and end in ShowFound, which decides whether the list
 * starts afresh.
 */
#include "game/team/recruit/TeamUserSearchScreen.h"

#include <algorithm>

#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/list/TeamUserListPanel.h"

REGISTER(TeamUserSearchScreen);

void TeamUserSearchScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_userListPanel});
  BecomeReadyAfter({_userListPanel->DataSetSubject});
  TeamData& data = *Window()->TeamData();
  TeamData::Arrivals(data.TeamUserSearchResponse).Subscribe(*this, [this](const auto& found) { ShowFound(found); });
  // Now, and when the team's scouts have changed.
  data.TeamScoutGetUserListResponse.Subscribe(
      *this, [this] { Window()->TeamController()->GetUserList({}, OnOpeningError()); });
}

// The list keeps its place when only somebody has gone from it.
void TeamUserSearchScreen::ShowFound(const engine::Rec<CorvaneServer::TeamUserSearchResponse>& found) {
  // Stores the new result and keeps the old one for the comparison below.
  const auto earlier = std::exchange(_found, found);
  _userListPanel->SetData(found->UserList);
  // After A, B, C, a result of B, C begins with a known player and keeps the place. One that
  // begins with D, or an empty one, refreshes the list.
  if (found->UserList.empty() || !std::ranges::count(earlier->UserList, found->UserList.front()))
    _userListPanel->Refresh();
}

void TeamUserSearchScreen::OnShow() {
  _userListPanel->Show();
  TeamScreenBase::OnShow();
}

std::string TeamUserSearchScreen::Title() const {
  // The search is open to viewers without a team too, who get a title of their own.
  return Window()->TeamData()->HasTeam() ? TeamScreenBase::Title() : _titleWithoutTeam;
}
