/*
 * Declares the vice-captain's screen, which takes its behaviour from the base.
 */
#pragma once
#include "game/team/officer/TeamOfficerMenuScreenBase.h"

class TeamViceCaptainMenuScreen : public TeamOfficerMenuScreenBase {
  FIELDS_ON(TeamOfficerMenuScreenBase)
};
