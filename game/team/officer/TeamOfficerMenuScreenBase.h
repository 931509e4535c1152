#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamTabScreenBase.h"

class TeamUserListPanel;

// Tabs with lists of the members, which all follow each change of a role.
class TeamOfficerMenuScreenBase : public TeamTabScreenBase {
public:
  void OnInitialization() override;
  virtual void SetData(const CorvaneServer::TeamTeamGetUserListResponse& members);

private:
  std::vector<engine::Ref<TeamUserListPanel>> _listPanels;
  FIELDS_ON(TeamTabScreenBase, _listPanels)
};
