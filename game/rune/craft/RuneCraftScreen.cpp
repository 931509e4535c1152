/*
 * Wires the workshop's main screen to the window's data and controller. The enhancement button
 * follows the selected rune, and a press opens the popup with the rune selected at that moment.
 * The item button only sends the request; the list's popup opens itself when the answer reaches
 * the data.
 */
#include "game/rune/craft/RuneCraftScreen.h"

#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/craft/RuneCraftController.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftDetailPanel.h"
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"
#include "game/rune/craft/RuneCraftPopupScreen.h"
#include "game/rune/craft/RuneCraftWindow.h"
#include "game/rune/grid/RuneThumbnailPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneCraftScreen);

void RuneCraftScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this,
                                       {_runeThumbnailPanel, _runeDetailPanel, _itemListButton, _enhanceMainButton});
  // With no rune selected the button is disabled, and OpenEnhancement listens to enabled clicks
  // alone, so it has a rune to work on.
  RuneUtility::WatchSelectingRune(RuneCraftWindow::Of(*this).RuneCraftData())
      .Subscribe(*this,
                 [this](const RuneRecord& rune) { _enhanceMainButton->SetInteractable(!Define::IsEmpty(rune)); });
  _itemListButton->OnClickAsObservable().Subscribe(*this, [this] {
    // The screen still takes touches during this call, so the button is held to keep a second
    // press from sending it again.
    RuneCraftWindow::Of(*this).RuneCraftController()->GetUserItemList().Holding(Hold::Button(_itemListButton));
  });
  _enhanceMainButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenEnhancement(); });
}

void RuneCraftScreen::OpenEnhancement() {
  RuneCraftWindow& window = RuneCraftWindow::Of(*this);
  RuneRecord rune = RuneUtility::SelectingRune(*window.RuneCraftData());
  Common::PopUp().Custom(window.RuneCraftPopupScreen()->RuneCraftMainEnhancePopup).SetData(rune).Show();
}
