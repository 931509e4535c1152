#pragma once
#include "game/event/box/BoxGachaEventController.h"
#include "game/event/box/BoxGachaEventData.h"
#include "game/event/box/BoxGachaEventPopupScreen.h"
#include "game/event/box/BoxGachaEventWindow.h"
#include "game/quest/QuestPart.h"

// A screen, panel or popup with the way to the parts of the box gacha's window.
template <class TBase>
class BoxGachaEventPart : public QuestPart<TBase, BoxGachaEventWindow> {
protected:
  BoxGachaEventData& EventData() const { return *this->Window().BoxGachaEventData(); }
  BoxGachaEventController& EventController() const { return *this->Window().BoxGachaEventController(); }
  BoxGachaEventPopupScreen& EventPopups() const { return *this->Window().BoxGachaEventPopupScreen(); }
};
