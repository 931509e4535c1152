/*
 * Declares the row with its two answers. OnSetData runs for the row's data and decides whether
 * approving is possible.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/list/TeamTeamCellViewBase.h"
#include "game/widgets/fwd.h"

// A team that has scouted the player.
class TeamScoutCellView : public TeamTeamCellViewBase {
  void OnInitialization() override;
  void OnSetData(TeamTeamCellData& row) override;
  // Team and remover are passed by value, so the routine keeps them while it waits.
  engine::Routine Refuse(engine::Rec<CorvaneServer::TeamProfileResponse> team, engine::Callback remove);
  engine::Routine Approve(engine::Rec<CorvaneServer::TeamProfileResponse> team, engine::Callback remove);

  engine::Ref<SimpleButton> _refuseButton, _approveButton;
  FIELDS_ON(TeamTeamCellViewBase, _refuseButton, _approveButton)
};
