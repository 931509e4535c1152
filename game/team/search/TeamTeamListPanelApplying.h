/*
 * The tab with the player's own offers, requested on showing.
 */
#pragma once
#include "game/team/list/TeamTeamListPanelBase.h"

class TeamTeamListPanelApplying : public TeamTeamListPanelBase {
public:
  void OnShow() override;
  FIELDS_ON(TeamTeamListPanelBase)
};
