/*
 * Prepares a tab group with the parts behind its tabs, and goes back to the first tab at each
 * show.
 */
#include "game/team/TeamTabScreenBase.h"

#include "game/widgets/button/TabGroup.h"

void TeamTabScreenBase::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_tabGroup});
  for (const TabGroup::TabUnit& tab : _tabGroup->TabList) {
    for (auto& part : tab.CorvaneBehaviours) {
      // Parent and root come before Initialization, because a team panel finds its window through
      // RootWindow.
      part->SetParentAndRoot(*this);
      part->Initialization();
    }
  }
}

void TeamTabScreenBase::OnShow() {
  _tabGroup->Show();
  ActiveTabIndex(0);
  TeamScreenBase::OnShow();
}

void TeamTabScreenBase::ActiveTabIndex(int index) { _tabGroup->ActivateTabIndex(index); }
