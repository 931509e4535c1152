/*
 * Opens the news popup, and stores the article id from the transition code for the scroller to
 * find.
 */
#include "game/services/news/InformationWindow.h"

#include "engine/math/Numbers.h"
#include "game/core/LogUtility.h"
#include "game/services/SinglePopupScreen.h"
#include "game/services/news/InformationData.h"

REGISTER(InformationWindow);

void InformationWindow::OnShow() { GetScreen<SinglePopupScreen>()->Show(); }

void InformationWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // "information/6" gives 6, and a code without parameters gives 0. "information/x" gives no
  // number, so it is logged and the stored id stays.
  std::optional<int> id = code && !code->Params.empty() ? engine::ParseInt(code->Params[0]) : 0;
  if (!id) return LogUtility::LogError("不正なInformationIdです。", "TransitionCode");
  InformationData()->TransitionInformationId = *id;
}

engine::Ref<::InformationData> InformationWindow::InformationData() { return GetData<::InformationData>(); }
