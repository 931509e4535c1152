/*
 * Declares the captain's panel for deleting the team. SetData fills what it shows, while Delete is
 * a coroutine because it has to wait for the player's answer and for the request.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

class CaptainMenuDeleteTeamPanel : public TeamPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamProfileResponse& team);

private:
  engine::Routine Delete();

  engine::Ref<SimpleButton> _deleteTeamButton;
  engine::Ref<ImageLoader> _teamIcon;
  engine::Ref<engine::TextGraphic> _teamNameText;
  FIELDS_ON(TeamPanelBase, _deleteTeamButton, _teamIcon, _teamNameText)
};
