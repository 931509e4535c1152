#pragma once
#include "game/team/list/TeamListScrollerBase.h"

// Stays at its place, since every change of a role or an offer brings all rows anew.
class TeamUserListScroller : public TeamListScrollerBase {
private:
  void Reload() override;
  FIELDS_ON(TeamListScrollerBase)
};
