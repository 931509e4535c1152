/*
 * Declares a member's row with one button that hands over the captain's role.
 */
#pragma once
#include "game/team/officer/AssignCellViewBase.h"
#include "game/widgets/fwd.h"

class AssignCaptainCellView : public AssignCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;

  engine::Ref<SimpleButton> _possitiveButton;
  FIELDS_ON(AssignCellViewBase, _possitiveButton)
};
