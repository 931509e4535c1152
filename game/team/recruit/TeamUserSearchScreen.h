#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamScreenBase.h"

class TeamUserListPanel;

// Players by rank, name or id. The officers of a team can scout them; everybody else only looks.
class TeamUserSearchScreen : public TeamScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  std::string Title() const override;
  void ShowFound(const engine::Rec<CorvaneServer::TeamUserSearchResponse>& found);

  engine::Ref<TeamUserListPanel> _userListPanel;
  std::string _titleWithoutTeam;
  engine::Rec<CorvaneServer::TeamUserSearchResponse> _found;
  FIELDS_ON(TeamScreenBase, _userListPanel, _titleWithoutTeam)
};
