#pragma once
#include "game/net/records/fwd.h"
#include "game/team/detail/TeamCrestPanelBase.h"
#include "game/widgets/fwd.h"

class TeamIdPanel;

// The own team with its switch for new members, and the way out of it.
class TeamDetailPopupTeamInfoPanel : public TeamCrestPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamResponse& response);
  void ClickAutoApproveButton();
  void ClickLeaveButton();

private:
  engine::Routine Leave();

  engine::Ref<TeamIdPanel> _teamIdPanel;
  engine::Ref<ToggleButton> _autoApproveButton;
  engine::Ref<SimpleButton> _leaveButton;
  bool _waitAutoApproveSetting = false;
  FIELDS_ON(TeamCrestPanelBase, _teamIdPanel, _autoApproveButton, _leaveButton)
};
