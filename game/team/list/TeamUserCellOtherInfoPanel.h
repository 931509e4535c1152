#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// A player's arena rank, last login and days in the team.
class TeamUserCellOtherInfoPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::UserProfileResponse& user);

private:
  engine::Ref<ImageLoader> _sabbathIcon;
  engine::Ref<engine::TextGraphic> _sabbathPointText, _lastLoginText, _enrollmentDatesText;
  FIELDS_ON(SimplePanel, _sabbathIcon, _sabbathPointText, _lastLoginText, _enrollmentDatesText)
};
