/*
 * Declares the introduction panel of the own team, with an edit button beside the text. SetData
 * must run before a click, which reads the text back.
 */
#pragma once
#include "game/net/records/fwd.h"
#include "game/team/TeamPanelBase.h"
#include "game/widgets/fwd.h"

class TeamDetailPopupIntroductionPanel : public TeamPanelBase {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::TeamResponse& response);
  void ClickIntroductionEditButton();

private:
  engine::Ref<SimpleButton> _teamIntroductionTextButton;
  engine::Ref<engine::TextGraphic> _teamIntroductionText;
  FIELDS_ON(TeamPanelBase, _teamIntroductionTextButton, _teamIntroductionText)
};
