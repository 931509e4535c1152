/*
 * Declares the read-only introduction panel of a team profile; the label must sit below a scroll
 * view, which SetData looks up.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class TeamProfilePopupIntroductionPanel : public SimplePanel {
public:
  void SetData(const CorvaneServer::TeamProfileResponse& team);

private:
  engine::Ref<engine::TextGraphic> _teamIntroductionText;
  FIELDS_ON(SimplePanel, _teamIntroductionText)
};
