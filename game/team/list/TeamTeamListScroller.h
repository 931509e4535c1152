#pragma once
#include "game/team/list/TeamListScrollerBase.h"

// Begins at its top with new rows, and each time it is shown.
class TeamTeamListScroller : public TeamListScrollerBase {
public:
  void OnShow() override { Reload(); }

private:
  void Reload() override { Refresh(); }
  FIELDS_ON(TeamListScrollerBase)
};
