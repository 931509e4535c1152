/*
 * Declares the panel with a player's icon, level, name, epithet and officer marks. SetData has to
 * run before a tap on the icon, because the popup is built from the record it stores.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// Who a player is. The face opens the profile.
class TeamUserCellProfileInfoPanel : public SimplePanel {
public:
  void OnInitialization() override;
  // Takes the record handle rather than a reference to its contents, because the panel keeps it
  // after the call.
  void SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& user);

private:
  engine::Ref<SimpleButton> _userIconButton;
  engine::Ref<ImageLoader> _userIcon;
  engine::Ref<engine::SceneObject> _captainIcon, _viceCaptainIcon, _akaObject;
  engine::Ref<engine::TextGraphic> _levelText, _userNameText, _akaText;
  // The player last set; it must change together with the visible texts.
  engine::Rec<CorvaneServer::UserProfileResponse> _user;
  FIELDS_ON(SimplePanel, _userIconButton, _userIcon, _captainIcon, _viceCaptainIcon, _akaObject, _levelText,
            _userNameText, _akaText)
};
