#pragma once
#include "game/team/TeamTabScreenBase.h"

class TeamTeamListPanelApplying;
class TeamTeamListPanelScout;
class TeamTeamListPanelSearch;

// For a player without a team: the teams found, their scouts, and the own offers.
class TeamTeamSearchScreen : public TeamTabScreenBase {
public:
  // Teams whose offer was withdrawn in the third tab, until their row in the first has heard of it.
  std::vector<std::string> JoinOfferCancelIdList;

  void OnInitialization() override;

private:
  engine::Ref<TeamTeamListPanelSearch> _teamSearchPanelBase;
  engine::Ref<TeamTeamListPanelScout> _scoutPanelBase;
  engine::Ref<TeamTeamListPanelApplying> _applyingPanelBase;
  FIELDS_ON(TeamTabScreenBase, _teamSearchPanelBase, _scoutPanelBase, _applyingPanelBase)
};
