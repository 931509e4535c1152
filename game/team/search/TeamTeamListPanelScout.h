/*
 * The tab with the teams that scouted the player.
 */
#pragma once
#include "game/team/list/TeamTeamListPanelBase.h"

class TeamTeamListPanelScout : public TeamTeamListPanelBase {
public:
  void OnShow() override;
  FIELDS_ON(TeamTeamListPanelBase)
};
