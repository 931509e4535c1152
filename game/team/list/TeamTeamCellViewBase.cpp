/*
 * Fills a team's row: the shared info panel first, then the subclass's own part.
 */
#include "game/team/list/TeamTeamCellViewBase.h"

#include "game/team/list/TeamCellTeamInfoPanel.h"

void TeamTeamCellViewBase::Fill() {
  _teamInfoPanel->Initialization();
  _teamInfoPanel->Show();
  _teamInfoPanel->SetData(Row()->Data);
  OnSetData(*Row());
}
