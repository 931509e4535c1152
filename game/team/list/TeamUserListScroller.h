#pragma once
#include "game/team/list/TeamListScrollerBase.h"

// Begins at its top each time it is shown, and stays at its place with new rows: every change of a role or an offer
// brings them all.
class TeamUserListScroller : public TeamListScrollerBase {
public:
  void OnShow() override { Refresh(); }

private:
  void Reload() override;
  FIELDS_ON(TeamListScrollerBase)
};
