/*
 * Fetches the menu into OtherData, where OtherFirstScreen listens and builds its buttons from it.
 */
#include "game/services/other/OtherController.h"

#include "game/framework/window/WindowBase.h"
#include "game/services/other/OtherData.h"

REGISTER(OtherController);

void OtherController::GetFirstScreenList() {
  _api.GetOtherFirstScreenList().Subscribe(
      *this, [this](const auto& menu) { RootWindow->GetData<OtherData>()->OtherFirstScreenResponse.Set(menu); });
}
