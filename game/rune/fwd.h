#include "game/card/fwd.h"

// The classes of runes that other folders meet; see game/framework/fwd.h.

using RuneRecords = std::vector<RuneRecord>;

class RuneCardThumbnail;
class RuneController;
class RuneCraftData;
class RuneExchangeData;
class RuneFilter;
class RuneGridScroller;
class RuneInfoPanel;
class RuneParameterPanel;
class RuneRemoveConfirmPopup;
class RuneSortFilter;
class RuneThumbnailPanel;
class RuneToolTip;
