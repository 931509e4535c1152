#pragma once
#include "game/boot/TitleApi.h"
#include "game/framework/component/ControllerBase.h"
#include "game/net/ServerSwitch.h"

class TitleScreen;

// The way from the tap to the Boot scene: which server, whether it is open, which terms of use. The tap area is locked
// while a call runs and on the way forward.
class TitleApiController : public ControllerBase {
public:
  void OnInitialization() override;

  void GoToBoot();
  // The callback comes when the build may run; it unlocks the tap area, or goes on.
  void GetServerEnvironment(engine::Callback callback);
  void GetLoginLimit();
  void GetUserPolicy();
  void LoadBoot();

private:
  void TakeServerEnvironment(const CorvaneServer::ServerEnvironmentResponse& environment,
                             const engine::Callback& callback);
  void AskToAgree(const CorvaneServer::HelpGetUserPolicyResponse& policy);
  // Over the whole screen.
  void ShowPage(const std::string& html);
  void SetLocked(bool isLocked);
  engine::Ref<::TitleScreen> TitleScreen();

  TitleApi _titleApi;
  ServerSwitch _serverSwitch;
  engine::SubscriptionSlot _agreement;  // the wait for the OK under the terms
  FIELDS_ON(ControllerBase)
};
