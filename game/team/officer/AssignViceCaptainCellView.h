/*
 * Declares a member's row whose switch appoints or dismisses a vice-captain, depending on the
 * present role.
 */
#pragma once
#include "game/team/officer/AssignCellViewBase.h"

class TeamSwitchButton;

class AssignViceCaptainCellView : public AssignCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;

  engine::Ref<TeamSwitchButton> _assignSwitchButton;
  FIELDS_ON(AssignCellViewBase, _assignSwitchButton)
};
