#pragma once
#include "game/team/list/TeamUserCellViewBase.h"

// A member, without a control of its own.
class TeamMemberTopUserCellView : public TeamUserCellViewBase {
  FIELDS_ON(TeamUserCellViewBase)
};
