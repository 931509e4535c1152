#pragma once
#include "game/framework/window/WindowBase.h"

class InviteCampaignController;
class OtherController;
class OtherData;
class OtherFirstScreen;
class OtherPopupScreen;

// The hub for all that has no place of its own.
class OtherWindow : public WindowBase {
public:
  void OnInitialization() override;
  // With any parameter it leads on to the player's profile.
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;

  engine::Ref<::OtherData> OtherData();
  engine::Ref<::OtherController> OtherController();
  engine::Ref<::InviteCampaignController> InviteCampaignController();
  engine::Ref<::OtherFirstScreen> OtherFirstScreen();
  engine::Ref<::OtherPopupScreen> OtherPopupScreen();

private:
  void SetFirstScreen();
  FIELDS_ON(WindowBase)
};
