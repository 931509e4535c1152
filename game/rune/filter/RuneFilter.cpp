/*
 * Makes the filter popup under the root window and leaves the button and the filtering to it.
 * Changes come back through the callback and go out as _filterChanged.
 */
#include "game/rune/filter/RuneFilter.h"

#include "game/framework/window/WindowBase.h"
#include "game/net/records/Runes.h"
#include "game/rune/filter/RuneFilterPopup.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneFilter);

void RuneFilter::OnInitialization() {
  _popup = AddCorvaneBehaviour(_popupPrefab, RootWindow->Transform());
  _popup->Serve(*this, _openPopupButton, [this] { _filterChanged.Next(); });
}

RuneRecords RuneFilter::Execute(const RuneRecords& data) { return _popup->Execute(data); }
