/*
 * Sets up the canvas of the title scene: it registers itself as the main canvas before it builds
 * its windows and popups, and opens the title window when shown.
 */
#include "game/boot/TitleCanvas.h"

#include "engine/files/Log.h"
#include "game/boot/TitleWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/PopUpWindow.h"

REGISTER(TitleCanvas);

void TitleCanvas::OnInitialization() {
  engine::Log::SetFilter(engine::LogLevel::Error);
  Common::SetMainCanvas(*this);
  CreateWindowDictionary();
  PopUpWindow()->Show();
  CanvasBase::SetUiCamera(UiCamera());
  Common::PopUp().SetUpBackgroundButton();
}

void TitleCanvas::OnShow() { TitleWindow()->Show(); }
