/*
 * Feeds the three tabs from TeamData: whoever sends a request, its answer arrives there and is
 * handed to the matching panel here. The screen also watches TeamResponse and leaves for the top
 * screen once the player has a team.
 */
#include "game/team/search/TeamTeamSearchScreen.h"

#include "game/net/records/Teams.h"
#include "game/team/TeamController.h"
#include "game/team/TeamData.h"
#include "game/team/search/TeamTeamListPanelApplying.h"
#include "game/team/search/TeamTeamListPanelScout.h"
#include "game/team/search/TeamTeamListPanelSearch.h"

REGISTER(TeamTeamSearchScreen);

void TeamTeamSearchScreen::OnInitialization() {
  TeamTabScreenBase::OnInitialization();
  BecomeReadyAfter();
  Window()->TeamController()->GetTeamList({}, Window()->OnError());

  TeamData& data = *Window()->TeamData();
  data.TeamResponse.Subscribe(*this, [this](const auto& top) {
    if (!top->Team->TeamId.empty()) Window()->LoadTopScreen();
  });
  TeamData::Arrivals(data.TeamTeamSearchResponse).Subscribe(*this, [this](const auto& found) {
    // Cleared before SetData, so that withdrawals noted against the old rows do not reset the
    // offer flag in the new ones.
    JoinOfferCancelIdList.clear();
    _teamSearchPanelBase->SetData(found->TeamList);
  });
  TeamData::Arrivals(data.TeamScoutGetTeamListResponse).Subscribe(*this, [this](const auto& scouts) {
    _scoutPanelBase->SetData(scouts->TeamList);
  });
  TeamData::Arrivals(data.TeamJoinOfferGetTeamListResponse).Subscribe(*this, [this](const auto& offers) {
    _applyingPanelBase->SetData(offers->TeamList);
  });
}
