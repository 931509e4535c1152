/*
 * Swaps in new player rows by a reload without resize instead of a Refresh.
 */
#include "game/team/list/TeamUserListScroller.h"

#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(TeamUserListScroller);

void TeamUserListScroller::Reload() { Scroller->ReloadDataWithNoResize(); }
