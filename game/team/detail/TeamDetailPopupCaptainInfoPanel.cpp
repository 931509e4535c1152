/*
 * Registers the captain panel of the own team's popup under its type.
 */
#include "game/team/detail/TeamDetailPopupCaptainInfoPanel.h"

REGISTER(TeamDetailPopupCaptainInfoPanel);
