#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The team in a player's profile; it leads to that team's own.
class ProfileTeamMemberPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const CorvaneServer::UserProfileTeamInfoResponse& team);

private:
  engine::Ref<engine::TextGraphic> _teamNameText, _teamIdText, _memberCountText;
  engine::Ref<ImageLoader> _teamIconImageLoader;
  engine::Ref<SimpleButton> _teamIconButton;
  std::string _teamId;
  FIELDS_ON(SimplePanel, _teamNameText, _teamIdText, _memberCountText, _teamIconImageLoader, _teamIconButton)
};
