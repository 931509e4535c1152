/*
 * The top screen for a player who has a team. It holds three panels and no team data of its own.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamScreenBase.h"

class TeamMemberTopButtonPanel;
class TeamMemberTopTeamInfoPanel;
class TeamUserListPanel;

class TeamMemberTopScreen : public TeamScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  /* Expects a response with a team; the subscription checks the team id before calling this. */
  void SetData(const CorvaneServer::TeamResponse& response);

private:
  engine::Ref<TeamMemberTopTeamInfoPanel> _teamInfoPanel;
  engine::Ref<TeamMemberTopButtonPanel> _buttonPanel;
  engine::Ref<TeamUserListPanel> _memberListPanel;
  FIELDS_ON(TeamScreenBase, _teamInfoPanel, _buttonPanel, _memberListPanel)
};
