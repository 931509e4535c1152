/*
 * Declares the part of a list row that describes a team and its captain. SetData may be called
 * again when the row is reused, and must have run before the crest is clicked.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// A team in a row. Its crest opens its profile.
class TeamCellTeamInfoPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::TeamProfileResponse>& team);

private:
  engine::Ref<SimpleButton> _teamIconButton;
  engine::Ref<ImageLoader> _teamIcon, _userIcon;
  engine::Ref<engine::TextGraphic> _teamName, _userNameText, _levelText, _memberCaption, _menberNumText,
      _approvalSettingText;
  // Kept for the crest's click, which needs the whole record.
  engine::Rec<CorvaneServer::TeamProfileResponse> _team;
  FIELDS_ON(SimplePanel, _teamIconButton, _teamIcon, _userIcon, _teamName, _userNameText, _levelText, _memberCaption,
            _menberNumText, _approvalSettingText)
};
