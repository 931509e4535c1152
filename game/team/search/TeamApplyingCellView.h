#pragma once
#include "game/team/list/TeamTeamCellViewBase.h"
#include "game/widgets/fwd.h"

// A team that has not answered the player's offer yet.
class TeamApplyingCellView : public TeamTeamCellViewBase {
  void OnInitialization() override;
  engine::Routine Stop(std::string teamId, engine::Callback remove);

  engine::Ref<SimpleButton> _stopButton;
  FIELDS_ON(TeamTeamCellViewBase, _stopButton)
};
