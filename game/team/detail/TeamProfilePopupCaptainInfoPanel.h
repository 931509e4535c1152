/*
 * Gives the team profile's captain panel a type of its own; its behaviour comes from the base.
 */
#pragma once
#include "game/team/detail/TeamCaptainInfoPanelBase.h"

class TeamProfilePopupCaptainInfoPanel : public TeamCaptainInfoPanelBase {
  FIELDS_ON(TeamCaptainInfoPanelBase)
};
