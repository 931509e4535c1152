/*
 * Extends the crest panel with the notice and the button to edit it. SetData has to run again
 * after a change of rank, as it sets what may be edited.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/detail/TeamCrestPanelBase.h"
#include "game/widgets/fwd.h"

// Crest, name and notice, which the officers can change.
class TeamMemberTopTeamInfoPanel : public TeamCrestPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamResponse& response);
  void ClickTeamNotificationButton();

private:
  engine::Ref<engine::TextGraphic> _teamNotifyText;
  engine::Ref<SimpleButton> _teamNotifyTextButton;
  FIELDS_ON(TeamCrestPanelBase, _teamNotifyText, _teamNotifyTextButton)
};
