#pragma once
#include "game/team/TeamTabScreenBase.h"

class TeamUserListPanel;

// Who has asked to join the team, and whom it has scouted.
class TeamMemberCandidateScreen : public TeamTabScreenBase {
public:
  void OnInitialization() override;

private:
  engine::Ref<TeamUserListPanel> _jointOfferUserListPanel, _scoutUserListPanel;
  FIELDS_ON(TeamTabScreenBase, _jointOfferUserListPanel, _scoutUserListPanel)
};
