/*
 * A window whose only work is to show the debug title screen when it is shown itself.
 */
#include "game/debug/title/DebugTitleScreen.h"
#include "game/framework/window/WindowBase.h"

class DebugTitleWindow : public WindowBase {
public:
  void OnShow() override { GetScreen<DebugTitleScreen>()->Show(); }
  FIELDS_ON(WindowBase)
};
REGISTER(DebugTitleWindow);
