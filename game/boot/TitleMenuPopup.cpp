#include "game/boot/TitleMenuPopup.h"

#include "engine/ui/Button.h"
#include "game/boot/TitleApiController.h"
#include "game/boot/TitleClearCachePopup.h"
#include "game/boot/TitleContactPopup.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/TitleScreen.h"
#include "game/core/StandIn.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowBase.h"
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
  bind(*_clearCacheButton, [screen] { Common::PopUp().Custom(screen->ClearCachePopup()).Show(); });
  bind(*_contactButton, [screen] { Common::PopUp().Custom(screen->ContactPopup()).Show(); });
  _contactButtonRoot->SetActive(true);
}

void TitleMenuPopup::ShowInformation() {
  engine::Ref<TitleApiController> controller = RootWindow->GetController<TitleApiController>();
  if (!controller) return;
  controller->GetServerEnvironment({*this, [this] {
                                      OpenInformationWindow();
                                      RootWindow->GetScreen<TitleScreen>()->HomeButton()->SetInteractable(true);
                                    }});
}

// Stands in until there is such a window: the one for all others leads home, and nobody has logged in here.
void TitleMenuPopup::OpenInformationWindow() {
  const char* path = Define::Window::InformationWindow;
  if (engine::Resources::Load<WindowBase>(path)) {
    Common::MainCanvas().WindowShelf.SetBook(path)->Show();
  } else {
    StandIn("the window of news at the title");
    Common::PopUp().Info("お知らせは、まだ準備中です。\nもうすこし待っていてくださいね。").Show();
  }
}
