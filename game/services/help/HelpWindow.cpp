/*
 * Opens the help popup and hands the category and item named by a transition code to HelpData,
 * where the scrollers use them up.
 */
#include "game/services/help/HelpWindow.h"

#include "game/services/SinglePopupScreen.h"
#include "game/services/help/HelpData.h"

REGISTER(HelpWindow);

void HelpWindow::OnShow() { GetScreen<SinglePopupScreen>()->Show(); }

void HelpWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // Without a code or parameter the id is empty, which also clears one left by an earlier code:
  // "help/battle" gives "battle" and "".
  auto parameter = [&](size_t index) { return code && index < code->Params.size() ? code->Params[index] : ""; };
  HelpData()->TransitionCategoryId = parameter(0);
  HelpData()->TransitionItemId = parameter(1);
}

engine::Ref<::HelpData> HelpWindow::HelpData() { return GetData<::HelpData>(); }
