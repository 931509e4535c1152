#pragma once
#include "game/arena/SabbathController.h"
#include "game/arena/SabbathData.h"
#include "game/arena/SabbathPopupScreen.h"
#include "game/arena/SabbathWindow.h"

// A screen, panel or popup with the way to the parts of the arena's window.
template <class TBase>
class SabbathPart : public TBase {
protected:
  SabbathWindow& Window() const { return *engine::As<SabbathWindow>(this->RootWindow); }
  SabbathData& Data() const { return *Window().SabbathData(); }
  SabbathController& Controller() const { return *Window().SabbathController(); }
  SabbathPopupScreen& Popups() const { return *Window().SabbathPopupScreen(); }
};
