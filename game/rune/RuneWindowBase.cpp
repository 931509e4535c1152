#include "game/rune/RuneWindowBase.h"

#include "game/card/list/CardNavigation.h"
#include "game/framework/Common.h"
#include "game/framework/edge/CommonHeaderScreen.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/rune/IRuneListData.h"

void RuneWindowBase::OnInitialization() {
  SetReturn();
  FetchRunes().Finally(*this, [this] { SetIsReady(true); });
}

void RuneWindowBase::Return() { CardNavigation::ReturnToHub(); }

void RuneWindowBase::ShowEdge(const std::string& title, const std::string& guide) {
  using enum CommonHeaderScreen::ComponentKind;
  EdgeWindow& edge = Common::MainCanvas().Edge()->SetMenu(true).SetTitle(title).SetHeader({Bell, Card, Rune});
  edge.SetInformationButton(guide);
  edge.Show();
}
