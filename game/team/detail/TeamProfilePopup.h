#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class TeamProfilePopupCaptainInfoPanel;
class TeamProfilePopupIntroductionPanel;
class TeamProfilePopupTeamInfoPanel;

// What everybody may know of a team. The popup manager opens it, on any screen.
class TeamProfilePopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  // The own profile may be absent.
  TeamProfilePopup& SetData(const engine::Rec<CorvaneServer::TeamProfileResponse>& team,
                            const engine::Rec<CorvaneServer::UserProfileResponse>& myProfileResponse,
                            bool hasSendJoinOffer);
  TeamProfilePopup& SetJoinOfferButton(bool isShow, bool isEnable, bool hasSendJoinOffer);
  // Asks for that team and shows itself.
  void Open(const std::string& teamId);

private:
  engine::Routine Fetch(std::string teamId);

  engine::Ref<TeamProfilePopupTeamInfoPanel> _teamInfoPanel;
  engine::Ref<TeamProfilePopupCaptainInfoPanel> _captainInfoPanel;
  engine::Ref<TeamProfilePopupIntroductionPanel> _teamIntroductionPanel;
  engine::Run _fetch;
  FIELDS_ON(PopUp, _teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel)
};
