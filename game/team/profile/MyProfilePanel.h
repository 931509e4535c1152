#pragma once
#include "game/team/profile/ProfilePanelBase.h"

// The own profile. Each change takes the same way: a popup gathers it, the controller sends it, and the answer draws
// the whole panel anew.
class MyProfilePanel : public ProfilePanelBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void SubscribeName();
  void SubscribeIntroduction();
  void SubscribeIcon();
  void SubscribeAka();
  void ClickSetFavoriteCardButton();

  engine::Ref<SimpleButton> _favoriteSettingButton;
  engine::Ref<MyProfileData> _data;
  engine::Ref<MyProfileController> _controller;
  engine::Ref<MyProfilePopupScreen> _popups;
  FIELDS_ON(ProfilePanelBase, _favoriteSettingButton)
};
