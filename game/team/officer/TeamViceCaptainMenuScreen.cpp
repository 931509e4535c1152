/*
 * Only registers the vice-captain's screen, which adds nothing to its base.
 */
#include "game/team/officer/TeamViceCaptainMenuScreen.h"

REGISTER(TeamViceCaptainMenuScreen);
