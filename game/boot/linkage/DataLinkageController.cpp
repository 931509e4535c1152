#include "game/boot/linkage/DataLinkageController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/boot/DeviceIdUtility.h"
#include "game/boot/MobilePlatformSignInManager.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Api.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Account.h"
#include "game/net/records/Errors.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Response.h"

REGISTER(DataLinkageController);

namespace {

template <class Request>
Request PasswordRequest(const std::string& userId, const std::string& password) {
  return {.EnvironmentKind = Common::Data().ServerEnvironmentKind(),
          .PlatformUserId = Common::PlayerPrefs().PlatformUserId(),
          .Uuid = Common::PlayerPrefs().UuId(),
          .DeviceId = DeviceIdUtility::DeviceId(),
          .Code = userId,
          .Password = password};
}

void TrackLinkage() { AnalyticsUtility::Track(Define::AnalyticsTrackEvent::DataLinkage::Execute); }

void ShowLinkageRefusal(const CorvaneServer::ErrorResponse& error) {
  using enum CorvaneServer::ErrorCodeKind;
  std::string text = error.Message;
  if (error.ErrorCode == SocialConnectConfirmNotLink) text = "ゲームデータと連携されていないアカウントです。";
  if (error.ErrorCode == SocialConnectSameUser) text = "同一のゲームデータです。";
  Common::PopUp().Info(text).Show();
}

// The player must not be asked to confirm an empty account.
engine::Stream<DataLinkageController::Profile> OnlyAnAccount(
    const engine::Stream<DataLinkageController::Profile>& found) {
  return found.Select([](const DataLinkageController::Profile& profile) {
    if (!profile->UserId.empty()) return profile;
    Server::Instance().ShowServerError();
    throw engine::Abandoned();
  });
}

}  // namespace

ApiCall<> DataLinkageController::Register(const std::string& password) {
  return _coordinationApi.Register({password}).OnAnswer(*this, [] { TrackLinkage(); });
}

ApiCall<CorvaneServer::SocialConnectRegisterResponse> DataLinkageController::Link(const std::string& socialId) {
  return _socialConnectApi.Register({socialId}).OnAnswer(*this, [] { TrackLinkage(); });
}

ApiCall<> DataLinkageController::Unlink() {
  return _socialConnectApi.UnRegister().OnAnswer(*this, [] { Common::MobilePlatformSignIn().SignOutGoogleGames(); });
}

engine::Stream<DataLinkageController::Profile> DataLinkageController::Verify(const std::string& userId,
                                                                             const std::string& password) {
  auto call = _coordinationApi.Verify(PasswordRequest<CorvaneServer::CoordinationVerifyRequest>(userId, password));
  return OnlyAnAccount(call.Select([](const auto& answer) { return answer->UserProfile; }));
}

engine::Stream<DataLinkageController::Profile> DataLinkageController::Confirm(const std::string& socialId) {
  auto call = _socialConnectApi.Confirm({Define::Api::InformationAction::PlatformKind, socialId})
                  .OnRefused(*this, [](const CorvaneServer::ErrorResponse& error) { ShowLinkageRefusal(error); });
  return OnlyAnAccount(call.Select([](const auto& answer) { return answer->TargetUserProfile; }));
}

ApiCall<> DataLinkageController::Submit(const std::string& userId, const std::string& password,
                                        const std::string& socialId) {
  ApiCall<> call =
      socialId.empty()
          ? _coordinationApi.Submit(PasswordRequest<CorvaneServer::CoordinationSubmitRequest>(userId, password))
          : _socialConnectApi.Submit({socialId, Common::Data().ServerEnvironmentKind(), Common::PlayerPrefs().UuId(),
                                      DeviceIdUtility::DeviceId()});
  return call.OnRefused(*this, [](const CorvaneServer::ErrorResponse& error) { ShowLinkageRefusal(error); })
      .OnAnswer(*this, [userId] { ChangeUserData(userId); });
}

void DataLinkageController::ChangeUserData(const std::string& newUserId) {
  Common::PlayerPrefs().SetMyUserId(newUserId);
}
