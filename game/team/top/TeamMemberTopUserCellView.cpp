/*
 * Registers the member cell, whose behaviour comes from its base class.
 */
#include "game/team/top/TeamMemberTopUserCellView.h"

REGISTER(TeamMemberTopUserCellView);
