/*
 * The button panel for a player without a team: create one, search teams or search players. Its
 * badge shows the number from the response's TeamCandidateButton.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/top/TeamTopButtonPanelBase.h"
#include "game/widgets/fwd.h"

class TeamNonmemberTopButtonPanel : public TeamTopButtonPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamResponse& response);

private:
  engine::Routine Create();

  engine::Ref<SimpleButton> _teamCreateButton, _teamSearchButton, _playerSearchButton;
  FIELDS_ON(TeamTopButtonPanelBase, _teamCreateButton, _teamSearchButton, _playerSearchButton)
};
