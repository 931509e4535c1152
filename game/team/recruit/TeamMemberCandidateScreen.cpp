/*
 * Fills two lists, the join offers and the scouted players, from replies kept in the window's
 * TeamData. The screen asks the controller for both, and the lists change whenever a reply arrives
 * there.
 */
#include "game/team/recruit/TeamMemberCandidateScreen.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/list/TeamUserListPanel.h"

REGISTER(TeamMemberCandidateScreen);

void TeamMemberCandidateScreen::OnInitialization() {
  TeamTabScreenBase::OnInitialization();
  // The screen waits for both lists, so it does not open with one still unfilled.
  BecomeReadyAfter({_jointOfferUserListPanel->DataSetSubject, _scoutUserListPanel->DataSetSubject});
  TeamData& data = *Window()->TeamData();
  TeamData::Arrivals(data.TeamJoinOfferGetUserListResponse).Subscribe(*this, [this](const auto& offers) {
    _jointOfferUserListPanel->SetData(offers->UserList);
    // Gives the number of entries and the limit, such as 3 and 20.
    _jointOfferUserListPanel->SetNumberCountData(offers->UserList.size(), offers->MaxOfferedJoinCount);
  });
  TeamData::Arrivals(data.TeamScoutGetUserListResponse).Subscribe(*this, [this](const auto& scouts) {
    _scoutUserListPanel->SetData(scouts->UserList);
    _scoutUserListPanel->SetNumberCountData(scouts->UserList.size(), scouts->MaxScoutCount);
  });
  // Asked last, when the subscriptions above are ready for the replies.
  Window()->TeamController()->GetJoinOfferUserList(OnOpeningError());
  Window()->TeamController()->GetScoutUserList(OnOpeningError());
}
