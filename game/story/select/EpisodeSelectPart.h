#pragma once
#include "game/story/select/EpisodeSelectController.h"
#include "game/story/select/EpisodeSelectData.h"
#include "game/story/select/EpisodeSelectWindow.h"

// A screen, panel or list with the way to the parts of the story window.
template <class TBase>
class EpisodeSelectPart : public TBase {
protected:
  EpisodeSelectWindow& Window() const { return *engine::As<EpisodeSelectWindow>(this->RootWindow); }
  EpisodeSelectData& Data() const { return *Window().EpisodeSelectData(); }
  EpisodeSelectController& Controller() const { return *Window().EpisodeSelectController(); }
};
