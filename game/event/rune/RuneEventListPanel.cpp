/*
 * Shows the event's chapters as tabs and the stages of the chosen one below. SetData fills the
 * tabs and picks one, and a tap picks another; both go through Choose, which writes the chapter to
 * the shared RuneEventData and the stages to the scroller. Only a tap on another tab is announced
 * to the outside.
 */
#include "game/event/rune/RuneEventListPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/event/EventQuestListScrollerPanel.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(RuneEventListPanel);

void RuneEventListPanel::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_questScrollerPanel});
  for (const ChapterToggleHolder& tab : _toggleList) {
    tab.Toggle->Initialization();
    tab.Toggle->FreezeInteraction = true;
    tab.Toggle->Hide();
    // The handler keeps the address of its tab, so _toggleList must not grow or shrink after this.
    tab.Toggle->OnEnabledClickAsObservable().Subscribe(*this, [this, &tab] {
      // Asked before Choose, which selects the tab and would make the answer false.
      bool isOther = !tab.Toggle->IsSelected();
      Choose(tab);
      if (isOther) _chapterChanged.Next();
    });
  }
}

void RuneEventListPanel::OnShow() { _questScrollerPanel->Show(); }

void RuneEventListPanel::SetData(const CorvaneServer::RuneEventTopResponse& top) {
  const ChapterToggleHolder* chosen = nullptr;
  for (size_t i = 0; i < std::min(top.ChapterList.size(), _toggleList.size()); i++) {
    ChapterToggleHolder& tab = _toggleList[i];
    tab.ChapterData = top.ChapterList[i];
    tab.ToggleText->SetText(tab.ChapterData->ChapterName);
    tab.Toggle->Show();
    // The first tab is the fallback, and the remembered chapter replaces it: with chapters 11, 12
    // and 13 and 12 remembered, 11 is taken first, then 12, and 13 changes nothing.
    if (!chosen || tab.ChapterData->ChapterId == Window().RuneEventData()->ChapterId) chosen = &tab;
  }
  if (chosen) Choose(*chosen);
}

// Tabs are compared by address, so the argument must be an element of _toggleList, not a copy, and
// its ChapterData must be present.
void RuneEventListPanel::Choose(const ChapterToggleHolder& chosen) {
  for (const ChapterToggleHolder& tab : _toggleList) {
    tab.Toggle->SetState(&tab == &chosen ? ToggleButtonState::Selected : ToggleButtonState::Default);
  }
  Window().RuneEventData()->CurrentChapter.SetForced(chosen.ChapterData);
  Window().RuneEventData()->ChapterId = chosen.ChapterData->ChapterId;
  _questScrollerPanel->SetStageList(chosen.ChapterData->StageList);
}
