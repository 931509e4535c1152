#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

class TeamUserNumberPanel;

// A team's crest, name and number of members. The two buttons that change them are only in layouts of the team window.
class TeamCrestPanelBase : public TeamPanelBase {
public:
  void OnInitialization() override;
  void ClickTeamIconButton();
  void ClickTeamNameButton();

protected:
  void SetTeam(const CorvaneServer::TeamProfileResponse& team);
  void SetEditable(bool isEditable);

private:
  engine::Ref<ImageLoader> _teamIcon;
  engine::Ref<engine::TextGraphic> _teamNameText;
  engine::Ref<TeamUserNumberPanel> _teamMemberNumberPanel;
  engine::Ref<SimpleButton> _teamIconButton, _teamNameTextButton;
  FIELDS_ON(TeamPanelBase, _teamIcon, _teamNameText, _teamMemberNumberPanel, _teamIconButton, _teamNameTextButton)
};
