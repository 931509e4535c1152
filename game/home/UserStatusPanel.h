#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// The player's level, experience and icon in the header; leads to the own profile.
class UserStatusPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderUserResponse>& status);

  engine::Ref<engine::TextGraphic> _userLevelText;
  engine::Ref<ImageLoader> _userThumbnail;
  engine::Ref<SimpleGauge> _userExpGauge;  // towards the next level
  engine::Ref<engine::SceneObject> _userLevelMaxIcon;
  engine::Ref<SimpleButton> _myProfileButton;
  FIELDS_ON(SimplePanel, _userLevelText, _userThumbnail, _userExpGauge, _userLevelMaxIcon, _myProfileButton)
};
