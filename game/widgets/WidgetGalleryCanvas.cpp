/*
 * Makes this canvas the main one, then initialises the tooltip window before showing it.
 */
#include "game/widgets/WidgetGalleryCanvas.h"

#include "game/framework/Common.h"
#include "game/framework/ToolTipWindow.h"

void WidgetGalleryCanvas::OnInitialization() {
  Common::SetMainCanvas(*this);
  SetUiCamera(UiCamera());
  ToolTipWindow()->Initialization();
  ToolTipWindow()->Show();
}

REGISTER(WidgetGalleryCanvas);
