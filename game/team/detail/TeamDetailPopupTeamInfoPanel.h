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
  // For a switch that this panel does not have.
  void ClickAutoLeaveButton();
  void ClickLeaveButton();

private:
  // Whether that switch was used a moment ago. If not, it is now.
  bool WasJustUsed(bool& isWaiting);
  engine::Routine Leave();

  engine::Ref<TeamIdPanel> _teamIdPanel;
  engine::Ref<ToggleButton> _autoApproveButton;
  engine::Ref<SimpleButton> _leaveButton;
  bool _waitAutoApproveSetting = false, _waitAutoLeaveSetting = false;
  FIELDS_ON(TeamCrestPanelBase, _teamIdPanel, _autoApproveButton, _leaveButton)
};
