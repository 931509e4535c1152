/*
 * Adds a search by team name and one by team id to the list, each through a text input popup.
 * Unlike the two sibling tabs it requests nothing on showing; TeamTeamSearchScreen asks for the
 * first list.
 */
#include "game/team/search/TeamTeamListPanelSearch.h"

#include "game/team/TeamPopupScreen.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TeamTeamListPanelSearch);

void TeamTeamListPanelSearch::OnInitialization() {
  TeamTeamListPanelBase::OnInitialization();
  InitializationUis({_searchByTeamNameButton, _searchByTeamIdButton});
  ShowUis({_searchByTeamNameButton, _searchByTeamIdButton});
  _searchByTeamNameButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { TeamPopupScreen::OpenInput(Window()->TeamPopupScreen()->InputTextTeamNameSearchPopUp); });
  _searchByTeamIdButton->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { TeamPopupScreen::OpenInput(Window()->TeamPopupScreen()->InputTextTeamIdSearchPopUp); });
}
