/*
 * Takes the player from the title to the Boot scene through a chain of requests: server
 * environment, login limit, user policy and, if its version is new, the agreement. Each step
 * starts the next from its answer. The home button is locked at the first request and stays locked
 * on the way to Boot, while a failed request or a page shown instead unlocks it.
 */
#include "game/boot/TitleApiController.h"

#include "engine/files/AppInfo.h"
#include "engine/ui/Button.h"
#include "game/audio/MovieManager.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/boot/AttributionUtility.h"
#include "game/boot/TitlePopupScreen.h"
#include "game/boot/TitleScreen.h"
#include "game/boot/TitleTermsOfServiceAgreementRequestPopup.h"
#include "game/boot/TitleWebViewFullScreen.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Information.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"

REGISTER(TitleApiController);

void TitleApiController::OnInitialization() {
  // Goes back to the initial address before the screen shows it, so an address taken from an
  // earlier answer doesn't remain.
  _serverSwitch.ResetIpEndPoint();
  TitleScreen()->ShowServerEnvironment(_serverSwitch);
}

engine::Ref<::TitleScreen> TitleApiController::TitleScreen() { return RootWindow->GetScreen<::TitleScreen>(); }
void TitleApiController::SetLocked(bool isLocked) { TitleScreen()->HomeButton()->SetInteractable(!isLocked); }

void TitleApiController::GoToBoot() {
  // The login limit is passed as a callback because it must be asked of the server that the
  // environment names.
  GetServerEnvironment({*this, [this] { GetLoginLimit(); }});
}

void TitleApiController::GetServerEnvironment(engine::Callback callback) {
  // Locked before the request goes out, so a second tap can't start a second chain.
  SetLocked(true);
  _titleApi
      .GetServerEnvironment(
          {Common::Data().ServerEnvironmentStoreKind(), engine::AppInfo::Version(), Common::PlayerPrefs().UuId()})
      .OnFailed(*this, [this] { SetLocked(false); })
      .Subscribe(*this, [=, this](const auto& environment) { TakeServerEnvironment(*environment, callback); });
}

void TitleApiController::TakeServerEnvironment(const CorvaneServer::ServerEnvironmentResponse& environment,
                                               const engine::Callback& callback) {
  // Without an address there is no server to go on with: the error is shown and the callback
  // doesn't run.
  if (environment.ServerUrl.empty()) return Server::Instance().ShowServerError();
  AnalyticsUtility::Setup(environment.IsProd);
  AttributionUtility::Setup(environment.IsProd);
  _serverSwitch.SetIpEndPoint(environment.ServerUrl);
  // Asked after the switch has been given the new address, and before the callback continues the
  // chain.
  Common::Data().IsReview = _serverSwitch.IsReview();
  TitleScreen()->ShowServerEnvironment(_serverSwitch);
  callback();
}

void TitleApiController::GetLoginLimit() {
  CorvaneServer::LoginGetLoginLimitRequest request{.Uuid = Common::PlayerPrefs().UuId(),
                                                   .EnvironmentKind = Common::Data().ServerEnvironmentKind()};
  _titleApi.GetLoginLimit(request)
      .OnFailed(*this, [this] { SetLocked(false); })
      .Subscribe(*this, [this](const auto& limit) {
        // Maintenance comes before a locked account, so if both apply the player sees the
        // maintenance page. Either one ends the chain.
        if (limit->Maintenance->IsUnderMaintenance) return ShowPage(limit->Maintenance->Contents);
        if (limit->AcocountLocked->HasAccountLocked) return ShowPage(limit->AcocountLocked->Contents);
        GetUserPolicy();
      });
}

void TitleApiController::ShowPage(const std::string& html) {
  RootWindow->GetScreen<TitleWebViewFullScreen>()->SetHtmlText(html).Show();
  // The chain has ended here, so the button is freed for another try.
  SetLocked(false);
}

void TitleApiController::GetUserPolicy() {
  _titleApi.GetUserPolicy({Common::Data().ServerEnvironmentKind()})
      .OnFailed(*this, [this] { SetLocked(false); })
      .Subscribe(*this, [this](const auto& policy) {
        // Any difference counts, not just a higher version: agreed "2" and served "1" asks again.
        // An empty version from the server asks nothing and goes straight to Boot.
        bool isNew = policy->Version != Common::PlayerPrefs().AgreedVersionOfTermsOfService();
        if (isNew && !policy->Version.empty()) return AskToAgree(*policy);
        LoadBoot();
      });
}

void TitleApiController::AskToAgree(const CorvaneServer::HelpGetUserPolicyResponse& policy) {
  auto popUp = RootWindow->GetScreen<TitlePopupScreen>()->TermsOfServiceAgreementRequestPopup();
  // The version is copied into the handler because the OK comes later than this call, when the
  // policy record may be gone. It is stored before loading, so the next start doesn't ask again.
  _agreement.Subscribe(popUp->OkButtonOnClickedAsObservable().First(), *this, [this, version = policy.Version] {
    Common::PlayerPrefs().SetAgreedVersionOfTermsOfService(version);
    LoadBoot();
  });
  // A second tap while the Boot scene loads would start all of it again, so the OK leaves the lock on.
  popUp->HideObservable().First().Subscribe(*this, [this] {
    // An agreement that is no longer active means OK was tapped. If it is still active, the popup
    // was closed without consent.
    if (!_agreement.IsActive()) return;
    // Drops the waiting handler, so that a later showing of the popup can't store this version.
    _agreement.Clear();
    SetLocked(false);
  });
  Common::PopUp().Custom(popUp).SetHtmlText(policy.Item->Description).Show();
}

void TitleApiController::LoadBoot() {
  // The title's movie is paused before the change of scene.
  Common::Movie().Pause();
  Common::SceneTransition().LoadSceneDirect(Define::Scene::Boot);
}
