#pragma once
#include "game/team/list/TeamUserCellViewBase.h"

// A member who may get another role.
class AssignCellViewBase : public TeamUserCellViewBase {
protected:
  // For each request about the present row.
  AnyApiCall::RefusalCallback OnError();
  FIELDS_ON(TeamUserCellViewBase)
};
