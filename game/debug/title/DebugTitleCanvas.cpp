/*
 * Makes itself the main canvas, prepares the popups and the camera, and opens its first window
 * once it is shown.
 */
#include "game/debug/title/DebugTitleCanvas.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/PopUpWindow.h"

REGISTER(DebugTitleCanvas);

void DebugTitleCanvas::OnInitialization() {
  Common::SetMainCanvas(*this);
  PopUpWindow()->Show();
  CanvasBase::SetUiCamera(UiCamera());
  Common::PopUp().SetUpBackgroundButton();
}

// The field holds a template; the window that is shown is the one that the shelf gives back.
void DebugTitleCanvas::OnShow() { WindowShelf.SetBook(_firstWindow)->Show(); }
