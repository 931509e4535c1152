/*
 * Gives the own team's captain panel a type of its own; its behaviour comes from the base.
 */
#pragma once
#include "game/team/detail/TeamCaptainInfoPanelBase.h"

class TeamDetailPopupCaptainInfoPanel : public TeamCaptainInfoPanelBase {
  FIELDS_ON(TeamCaptainInfoPanelBase)
};
