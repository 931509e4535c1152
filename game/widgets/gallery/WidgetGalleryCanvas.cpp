/*
 * Makes itself the main canvas and hands over its camera, then initializes the tooltip window
 * before showing it.
 */
#include "game/widgets/gallery/WidgetGalleryCanvas.h"

#include "game/framework/Common.h"
#include "game/framework/tooltip/ToolTipWindow.h"

void WidgetGalleryCanvas::OnInitialization() {
  Common::SetMainCanvas(*this);
  SetUiCamera(UiCamera());
  ToolTipWindow()->Initialization();
  ToolTipWindow()->Show();
}

REGISTER(WidgetGalleryCanvas);
