/*
 * Starts the derived window's rune fetch on opening, holds readiness back until it ends, and leads
 * back to the card hub.
 */
#include "game/rune/RuneWindowBase.h"

#include "game/card/list/CardNavigation.h"
#include "game/rune/IRuneListData.h"

void RuneWindowBase::OnInitialization() {
  SetReturn();
  FetchRunes().Finally(*this, [this] { SetIsReady(true); });
}

void RuneWindowBase::Return() { CardNavigation::ReturnToHub(); }

void RuneWindowBase::ShowEdge(const std::string& title, const std::string& guide) {
  CardNavigation::ShowEdge(title, guide, false);
}
