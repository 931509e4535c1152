/*
 * Base of list cells that show a team. Fill is final, so a subclass adds its part in OnSetData,
 * after the info panel is filled.
 */
#pragma once
#include "game/team/list/TeamCellViewBase.h"

class TeamCellTeamInfoPanel;

class TeamTeamCellViewBase : public TeamCellViewBase {
protected:
  virtual void OnSetData(TeamTeamCellData&) {}
  void Fill() final;

  /* The cast is unchecked, so the list must hold TeamTeamCellData rows. */
  std::shared_ptr<TeamTeamCellData> Row() const { return std::static_pointer_cast<TeamTeamCellData>(AnyRow()); }

private:
  engine::Ref<TeamCellTeamInfoPanel> _teamInfoPanel;
  FIELDS_ON(TeamCellViewBase, _teamInfoPanel)
};
