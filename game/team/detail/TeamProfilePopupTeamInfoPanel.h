#pragma once
#include "game/net/records/fwd.h"
#include "game/team/detail/TeamCrestPanelBase.h"
#include "game/widgets/fwd.h"

class TeamIdPanel;
class TeamSwitchButton;

// Any team, and for a player without one the switch that asks to join it.
class TeamProfilePopupTeamInfoPanel : public TeamCrestPanelBase {
public:
  void OnInitialization() override;
  // Without the own profile there is no switch.
  void SetData(const CorvaneServer::TeamProfileResponse& team,
               const engine::Rec<CorvaneServer::UserProfileResponse>& myProfile, bool hasSendJoinOffer);
  void SetJoinOfferButton(bool isShow, bool isEnable, bool hasSendJoinOffer);

private:
  void SendJoinOffer();
  void TellOffer(const CorvaneServer::TeamProfileResponse& joinedTeam);
  void CancelJoinOffer();

  engine::Ref<TeamIdPanel> _teamIdPanel;
  engine::Ref<ToggleButton> _autoApproveToggleButton;
  engine::Ref<TeamSwitchButton> _teamJoinOfferButton;
  std::string _teamId;
  std::string _disableMessage;
  FIELDS_ON(TeamCrestPanelBase, _teamIdPanel, _autoApproveToggleButton, _teamJoinOfferButton)
};
