/*
 * Holds the exchange together: it shows the main screen, fetches the runes and the conversion
 * table, and gives the parts typed access to the controller, the data and the popup screen. Parts
 * find it through Of.
 */
#include "game/rune/exchange/RuneExchangeWindow.h"

#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/rune/RuneController.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangePopupScreen.h"
#include "game/rune/exchange/RuneExchangeScreen.h"

REGISTER(RuneExchangeWindow);

RuneExchangeWindow& RuneExchangeWindow::Of(const CorvaneBehaviour& part) {
  // The part must already have its RootWindow, and that must be a RuneExchangeWindow, since the
  // result of the cast is used at once.
  return *engine::As<RuneExchangeWindow>(part.RootWindow);
}

void RuneExchangeWindow::OnShow() {
  GetScreen<RuneExchangeScreen>()->Show();
  ShowEdge(Define::WindowTitle::RuneExchange, Define::GuidePass::RuneExchange);
}

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> RuneExchangeWindow::FetchRunes() {
  auto runes = RuneController()->GetRuneList();
  RuneController()->GetExchangeInfo();  // second, since a refusal drops the calls behind it
  // Only the list's call is returned, so waiting for it does not include the table. That one is
  // awaited through ConversionInfo.
  return runes;
}

engine::Ref<RuneController> RuneExchangeWindow::RuneController() { return GetController<::RuneController>(); }

engine::Ref<RuneExchangeData> RuneExchangeWindow::RuneExchangeData() { return GetData<::RuneExchangeData>(); }

engine::Ref<RuneExchangePopupScreen> RuneExchangeWindow::RuneExchangePopupScreen() {
  return GetScreen<::RuneExchangePopupScreen>();
}

// The same object as RuneExchangeData, seen as a plain rune list, so the grid and the exchange
// parts share one selection.
engine::Ref<IRuneListData> RuneExchangeWindow::RuneListData() { return RuneExchangeData(); }
