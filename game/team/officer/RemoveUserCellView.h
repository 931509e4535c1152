/*
 * Declares a member's row with a button for removal.
 */
#pragma once
#include "game/team/list/TeamUserCellViewBase.h"
#include "game/widgets/fwd.h"

class RemoveUserCellView : public TeamUserCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;
  /* Takes the id by value, because a reference could dangle while the coroutine is suspended. */
  engine::Routine Remove(std::string userId);

  engine::Ref<SimpleButton> _removeUserButton;
  FIELDS_ON(TeamUserCellViewBase, _removeUserButton)
};
