/*
 * One place for the team in a profile, holding a panel for members and one for players without a
 * team.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/profile/fwd.h"

// A player's team, or that there is none.
class ProfileTeamPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted);
  // Reaches the non-member panel even while that is hidden.
  void SetScoutButton(const ScoutOffer& offer);

private:
  engine::Ref<ProfileTeamMemberPanel> _memberPanel;
  engine::Ref<ProfileTeamNonmemberPanel> _nonmemberPanel;
  FIELDS_ON(SimplePanel, _memberPanel, _nonmemberPanel)
};
