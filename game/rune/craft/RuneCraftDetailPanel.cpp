/*
 * Keeps the rune panel on the rune that is selected in the window's data. The inner panel is
 * initialised before the subscription, so it is ready when the first rune arrives.
 */
#include "game/rune/craft/RuneCraftDetailPanel.h"

#include "game/rune/RuneUtility.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/rune/info/RuneInfoPanel.h"

REGISTER(RuneCraftDetailPanel);

void RuneCraftDetailPanel::OnInitialization() {
  _currentRunePanel->Initialization();
  RuneUtility::WatchSelectingRune(RuneCraftWindow::Of(*this).RuneCraftData())
      .Subscribe(*this, [this](const RuneRecord& rune) { _currentRunePanel->SetRuneData(rune); });
}
