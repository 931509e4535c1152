/*
 * Registers the captain panel of the team profile popup under its type.
 */
#include "game/team/detail/TeamProfilePopupCaptainInfoPanel.h"

REGISTER(TeamProfilePopupCaptainInfoPanel);
