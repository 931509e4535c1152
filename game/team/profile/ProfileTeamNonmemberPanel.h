#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/team/profile/fwd.h"

class TeamSwitchButton;

// In the profile of a player without a team: an officer may scout that player here, or take the scout back.
class ProfileTeamNonmemberPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const ProfileRecord& user, const ProfileRecord& myProfile, bool hasScouted);
  void SetScoutButton(const ScoutOffer& offer);

private:
  void SendScout();
  void CancelScout();
  void TellWhyDisabled() const;

  engine::Ref<TeamSwitchButton> _scoutSwitchButton;
  std::string _userId, _disableMessage;
  FIELDS_ON(SimplePanel, _scoutSwitchButton)
};
