/*
 * Wires the buttons of the title menu. The cache and contact buttons open sibling popups, which
 * they get from the parent screen. The information button first asks for the server environment
 * through the API controller, and shows the news only in the callback.
 */
#include "game/boot/TitleMenuPopup.h"

#include "engine/ui/Button.h"
#include "game/boot/TitleApiController.h"
#include "game/boot/TitleClearCachePopup.h"
#include "game/boot/TitleContactPopup.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/TitleScreen.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowBase.h"
#include "game/services/news/InformationWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TitleMenuPopup);

void TitleMenuPopup::OnInitialization() {
  engine::Ref<TitlePopupScreen> screen = engine::As<TitlePopupScreen>(Parent);
  auto bind = [this](SimpleButton& button, std::function<void()> handler) {
    button.Initialization();
    button.Show();
    button.OnEnabledClickAsObservable().Subscribe(*this, handler);
  };
  bind(*_informationButton, [this] { ShowInformation(); });
  // The popup is asked for at the tap and not here, because the screen's field may still name the
  // template while this menu is being made.
  bind(*_clearCacheButton, [screen] { Common::PopUp().Custom(screen->ClearCachePopup()).Show(); });
  bind(*_contactButton, [screen] { Common::PopUp().Custom(screen->ContactPopup()).Show(); });
  _contactButtonRoot->SetActive(true);
}

void TitleMenuPopup::ShowInformation() {
  engine::Ref<TitleApiController> controller = RootWindow->GetController<TitleApiController>();
  if (!controller) return;
  controller->GetServerEnvironment({*this, [this] {
                                      Common::MainCanvas().InformationWindow()->Show();
                                      // The call has locked the tap area. The news leaves the
                                      // player on the title, so the button is freed here, or no
                                      // tap could start the game afterwards.
                                      RootWindow->GetScreen<TitleScreen>()->HomeButton()->SetInteractable(true);
                                    }});
}
