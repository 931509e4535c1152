/*
 * A row of the join offers whose two buttons each start a routine with the applicant's record.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/list/TeamUserCellViewBase.h"
#include "game/widgets/fwd.h"

// A player who has asked to join.
class JoinOfferUserCellView : public TeamUserCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamUserCellData& row) override;
  engine::Routine Approve(engine::Rec<CorvaneServer::UserProfileResponse> user);
  engine::Routine Refuse(engine::Rec<CorvaneServer::UserProfileResponse> user);

  engine::Ref<SimpleButton> _approveButton, _refuseButton;
  // Kept apart because the two buttons can be disabled for different reasons; OnSetData passes
  // each to its own check.
  std::string _approveDisableMessage, _refuseDisableMessage;
  FIELDS_ON(TeamUserCellViewBase, _approveButton, _refuseButton)
};
