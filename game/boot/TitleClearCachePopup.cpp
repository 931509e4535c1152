/*
 * Deletes the downloaded files after a tap on OK. The tap raises the title's screen mask and hides
 * both the menu and this popup; the cleaning starts from the callback of that hiding. Its end
 * brings up a notice, and closing the notice reopens the menu and lowers the mask.
 */
#include "game/boot/TitleClearCachePopup.h"

#include "game/boot/TitleMenuPopup.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/TitleScreen.h"
#include "game/boot/TitleWindow.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleClearCachePopup);

void TitleClearCachePopup::OnInitialization() {
  if (engine::Ref<TitleWindow> window = engine::As<TitleWindow>(RootWindow)) {
    titleScreen = window->TitleScreen();
    popupScreen = engine::As<TitlePopupScreen>(Parent);
  }
  _okButton->Initialization();
  _okButton->Show();
  _okButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    titleScreen->ScreenMask()->SetActive(true);
    popupScreen->MenuPopup()->Hide();
    Hide({*this, [this] { CleanCache(); }});
  });
}

// The downloads lie on this device: the connection, which is not ready before the server answers, is no condition.
void TitleClearCachePopup::CleanCache() {
  _dark = Common::PopUp().HoldDark();
  Common::Delvo().CleanCache({*this, [this](bool) { Finish(); }});
}

// Runs whatever the result of the cleaning was, as the caller drops the bool.
void TitleClearCachePopup::Finish() {
  Common::PopUp()
      .Info("完了しました。", {*this,
                               [this] {
                                 Common::PopUp().Custom(popupScreen->MenuPopup()).Show();
                                 titleScreen->ScreenMask()->SetActive(false);
                               }})
      .SetHeader(InfoPopUp::DefaultHeaderText)
      .HideCloseButton()
      .Show();
  // Let go only after the notice has been shown, so that the dark background has no gap between
  // the two popups.
  _dark.Release();
}
