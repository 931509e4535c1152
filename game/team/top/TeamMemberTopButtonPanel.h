/*
 * The button panel for a player in a team, with separate menus for the captain and the vice
 * captain.
 */
#pragma once
#include "game/net/records/Profiles.h"
#include "game/team/top/TeamTopButtonPanelBase.h"
#include "game/widgets/fwd.h"

class TeamMemberTopButtonPanel : public TeamTopButtonPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamResponse& response);
  /* SetData calls this with the role in the response, so a changed role shows with the next
     response. */
  void ChangeActiveButtonSet(CorvaneServer::TeamRoleKind role);

private:
  void OpenDetail();

  engine::Ref<SimpleButton> _captainButton, _viceCaptainButton, _teamDetailButton, _memberSearchButton,
      _memberCandidateButton;
  FIELDS_ON(TeamTopButtonPanelBase, _captainButton, _viceCaptainButton, _teamDetailButton, _memberSearchButton,
            _memberCandidateButton)
};
