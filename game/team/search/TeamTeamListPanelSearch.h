/*
 * The tab with the teams found, and the two buttons that open the inputs for another search.
 */
#pragma once
#include "game/team/list/TeamTeamListPanelBase.h"
#include "game/widgets/fwd.h"

class TeamTeamListPanelSearch : public TeamTeamListPanelBase {
public:
  void OnInitialization() override;

private:
  engine::Ref<SimpleButton> _searchByTeamNameButton, _searchByTeamIdButton;
  FIELDS_ON(TeamTeamListPanelBase, _searchByTeamNameButton, _searchByTeamIdButton)
};
