/*
 * Declares the popup that shows the own team in three panels: team, captain and introduction.
 * SetData returns a reference to the popup, so calls can be chained. The panel classes are only
 * forward declared, so code that uses them needs their headers.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class TeamDetailPopupCaptainInfoPanel;
class TeamDetailPopupIntroductionPanel;
class TeamDetailPopupTeamInfoPanel;

// The own team. It follows the window's data, also while it is open.
class TeamDetailPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  TeamDetailPopup& SetData(const CorvaneServer::TeamResponse& response);

private:
  engine::Ref<TeamDetailPopupTeamInfoPanel> _teamInfoPanel;
  engine::Ref<TeamDetailPopupCaptainInfoPanel> _captainInfoPanel;
  engine::Ref<TeamDetailPopupIntroductionPanel> _teamIntroductionPanel;
  FIELDS_ON(PopUp, _teamInfoPanel, _captainInfoPanel, _teamIntroductionPanel)
};
