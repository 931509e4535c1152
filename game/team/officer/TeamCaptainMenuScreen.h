/*
 * Declares the captain's variant of the officers' screen; overriding SetData lets the extra panel
 * follow the same updates as the lists.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/officer/TeamOfficerMenuScreenBase.h"

class CaptainMenuDeleteTeamPanel;

class TeamCaptainMenuScreen : public TeamOfficerMenuScreenBase {
public:
  void SetData(const CorvaneServer::TeamTeamGetUserListResponse& members) override;

private:
  engine::Ref<CaptainMenuDeleteTeamPanel> _deleteTeamPanel;
  FIELDS_ON(TeamOfficerMenuScreenBase, _deleteTeamPanel)
};
