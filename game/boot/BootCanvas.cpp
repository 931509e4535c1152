/*
 * Logs the player in when the Boot scene opens and turns the answer into a session. The answer
 * passes through the Delvo settings and, if it isn't there yet, the list of downloads before
 * SetResponseData stores the session, tells the services and reports the login as completed.
 * BootWindow's routine waits for that report. An unusable answer or a failed list shows the server
 * error instead, and the login stays incomplete.
 */
#include "game/boot/BootCanvas.h"

#include "engine/assets/AssetKit.h"
#include "engine/files/AppInfo.h"
#include "engine/files/Log.h"
#include "engine/services/CrashReporter.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/boot/AttributionUtility.h"
#include "game/boot/BootWindow.h"
#include "game/boot/DeviceIdUtility.h"
#include "game/boot/LoginManager.h"
#include "game/boot/PushNotificationUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpWindow.h"
#include "game/net/records/Login.h"
#include "game/net/records/Response.h"

REGISTER(BootCanvas);

void BootCanvas::OnInitialization() {
  engine::Log::SetFilter(engine::LogLevel::Error);
  PopUpWindow()->Show();
  Login();
  BootWindow();
  if (_manager) engine::KeepAcrossScenes(_manager);
  PushNotificationUtility::Initialization();
  SetIsReady(true);
}

void BootCanvas::OnShow() { BootWindow()->Show(); }

engine::Ref<::BootWindow> BootCanvas::BootWindow() {
  return engine::As<::BootWindow>(WindowShelf.SetBook("Prefab/boot_window"));
}

void BootCanvas::Login() {
  // With a completed login no request is sent, and the session already stored stays in use.
  if (Common::Login().IsReady()) return;
  CorvaneServer::MobileLoginRequest request{Define::Mobile::AppId, Common::PlayerPrefs().UuId(),
                                            DeviceIdUtility::DeviceId()};
  _mobileLoginApi.Login(request)
      .OnAnswer(*this, [this](const auto& response) { TakeAnswer(response); })
      .OnFailed(*this, [this] { Close(); });
}

void BootCanvas::TakeAnswer(const engine::Rec<CorvaneServer::MobileLoginResponse>& response) {
  const CorvaneServer::MobileLoginResponse::Application& application = *response->mobile->application;
  // Checked before anything is stored, so an answer without a session id or a server address
  // leaves the data and preferences as they were.
  if (response->sessionId.empty() || application.serverUrl.empty()) return Server::Instance().ShowServerError();
  // Copies the handle of the response, because this can run long after TakeAnswer has returned.
  auto begin = [=, this](const engine::AssetError& error) {
    if (error) return Common::Server().ShowServerError();
    SetResponseData(response);
  };
  // Without the list of downloads the start would wait in vain. It may still be on its way.
  auto goOn = [=, this] {
    // An empty error counts as success, so a list that is already there goes straight to
    // SetResponseData.
    if (engine::AssetKit::IsReady()) return begin({});
    engine::AssetKit::UpdateDatabase({*this, begin}, false);
  };
  Common::Delvo().SetDelvoSettings(static_cast<CorvaneServer::DelvoEnvironmentKind>(application.delvoEnvironment),
                                   application.delvoVersion, {*this, goOn});
}

void BootCanvas::SetResponseData(const engine::Rec<CorvaneServer::MobileLoginResponse>& response) {
  const CorvaneServer::MobileLoginResponse::Application& application = *response->mobile->application;
  DataManager& data = Common::Data();
  data.SessionId = response->sessionId;
  data.DisableApiCrypto = application.disableApiCrypto;
  data.IsAdult = application.isR;
  data.StartTransitionCode = response->mobile->startTransitionCode;

  PlayerPrefsManager& preferences = Common::PlayerPrefs();
  preferences.SetMyUserId(response->userId);
  preferences.SetPlatformUserId(response->platformUserId);
  preferences.SetIpEndPoint(application.serverUrl);
  preferences.SetStartFromTitle(false);

  // Reads the user id and the address back from the preferences, so it must come after they are
  // set.
  AddMetaForCrashReport();
  TellServices(response->userId);
  // Last, because it lets BootWindow's routine go on, and that reads IsAdult from the data filled
  // above.
  Common::Login().LoginCompleted();
}

void BootCanvas::AddMetaForCrashReport() {
  const PlayerPrefsManager& preferences = Common::PlayerPrefs();
  engine::CrashReporter::SetUserId(preferences.MyUserId());
  engine::CrashReporter::SetExtra("IpEndPoint", preferences.IpEndPoint());
  engine::CrashReporter::SetExtra("DelvoAppId", std::to_string(Common::Delvo().AppId()));
  engine::CrashReporter::SetExtra("DelvoVersion", std::to_string(Common::Delvo().Version()));
}

void BootCanvas::TellServices(const std::string& userId) {
  AnalyticsUtility::SetUserId(userId);
  AnalyticsUtility::SetPlatform(AnalyticsUtility::Platform::Android);
  AnalyticsUtility::SetBuildType();
  // The helper is null if AnalyticsUtility::Setup hasn't run; the profile values around it are
  // sent all the same.
  if (AnalyticsTrackHelper* helper = AnalyticsUtility::TrackHelper()) helper->SetIsAnalyticsTarget();
  AnalyticsUtility::SetUserProfile(Define::AnalyticsUserProfile::ClientVersion, engine::AppInfo::Version());
  // Sent whenever a login's answer is taken, since nothing remembers an earlier registration.
  AttributionUtility::RegisterUser();
}
