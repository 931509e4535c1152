/*
 * Only registers the scroller of teams, whose code is inline in the header.
 */
#include "game/team/list/TeamTeamListScroller.h"

REGISTER(TeamTeamListScroller);
