/*
 * Sets the list up together with the popup that holds it.
 */
#include "game/raid/lists/TeamRaidListPopupBase.h"

#include "game/raid/lists/TeamRaidScroller.h"

void TeamRaidListPopupBase::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_scroller}); }
