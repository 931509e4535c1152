/*
 * Gives the workshop's parts their common window and, through it, the controller, the data and the
 * popups. A part finds the window with Of and goes on from there, so it needs no link to the
 * others. The overrides FetchRunes and RuneListData give the base class the same list that the
 * controller fills.
 */
#include "game/rune/craft/RuneCraftWindow.h"

#include "game/core/define/Path.h"
#include "game/core/define/Window.h"
#include "game/rune/craft/RuneCraftController.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftPopupScreen.h"
#include "game/rune/craft/RuneCraftScreen.h"

REGISTER(RuneCraftWindow);

RuneCraftWindow& RuneCraftWindow::Of(const CorvaneBehaviour& part) {
  // The part must stand in a RuneCraftWindow, as the result of the cast is dereferenced at once.
  return *engine::As<RuneCraftWindow>(part.RootWindow);
}

void RuneCraftWindow::OnShow() {
  GetScreen<RuneCraftScreen>()->Show();
  ShowEdge(Define::WindowTitle::RuneCraft, Define::GuidePass::RuneCraft);
}

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> RuneCraftWindow::FetchRunes() {
  return RuneCraftController()->GetRuneList();
}

engine::Ref<RuneCraftController> RuneCraftWindow::RuneCraftController() {
  // The :: names the class; inside the window the plain name means this method.
  return GetController<::RuneCraftController>();
}

engine::Ref<RuneCraftData> RuneCraftWindow::RuneCraftData() { return GetData<::RuneCraftData>(); }

engine::Ref<RuneCraftPopupScreen> RuneCraftWindow::RuneCraftPopupScreen() {
  return GetScreen<::RuneCraftPopupScreen>();
}

engine::Ref<IRuneListData> RuneCraftWindow::RuneListData() { return RuneCraftData(); }
