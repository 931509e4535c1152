#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/quest/IQuestSelectWindow.h"
#include "game/quest/QuestSelectController.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/QuestSelectPopupScreen.h"

// A screen, panel or popup with the way to the parts of its window, which is an IQuestSelectWindow of that class.
template <class TBase, class TWindow = IQuestSelectWindow>
class QuestPart : public TBase {
protected:
  TWindow& Window() const { return *engine::As<TWindow>(this->RootWindow); }
  QuestSelectData& Data() const { return *Window().QuestSelectData(); }
  QuestSelectController& Controller() const { return *Window().QuestSelectController(); }
  QuestSelectPopupScreen& Popups() const { return *Window().QuestSelectPopupScreen(); }
};
