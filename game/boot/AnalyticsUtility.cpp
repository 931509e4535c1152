/*
 * Forwards events, purchases, profile values and push settings to the engine's services; its one
 * piece of changing state is the track helper. Setup starts the service with the token for the
 * chosen environment and then creates the helper, which is dropped again at shutdown, so callers
 * of TrackHelper must test for null. The setters for single profile values end in the two
 * SetUserProfile overloads.
 */
#include "game/boot/AnalyticsUtility.h"

#include "engine/app/App.h"
#include "engine/files/AppInfo.h"
#include "engine/services/Analytics.h"
#include "engine/services/Push.h"
#include "game/boot/AnalyticsTrackHelper.h"
#include "game/core/LogUtility.h"
#include "game/core/define/ConfiguredText.h"

namespace AnalyticsUtility {

namespace {

constexpr Define::ConfiguredText ProductionToken{"Analytics.ProductionToken"};
constexpr Define::ConfiguredText DevelopmentToken{"Analytics.DevelopmentToken"};

// Owned here. Callers get the bare pointer, which a second Setup or the shutdown makes invalid, so
// they should fetch it anew rather than keep it.
std::unique_ptr<AnalyticsTrackHelper> trackHelper;
const engine::App::OnShutdown resetTrackHelper([] { trackHelper.reset(); });

bool IsDevelopmentBuild() {
  // The parts are found anywhere in the identifier and in lower case only: "game.stg" counts as
  // development, "game.STG" doesn't. The flag given to Setup plays no part in this.
  std::string identifier = engine::AppInfo::Identifier();
  return identifier.find("dev") != identifier.npos || identifier.find("stg") != identifier.npos;
}

}  // namespace

void Setup(bool isProduction) {
  engine::Analytics::Start(isProduction ? ProductionToken : DevelopmentToken);
  trackHelper = std::make_unique<AnalyticsTrackHelper>();
}

AnalyticsTrackHelper* TrackHelper() { return trackHelper.get(); }

void Track(const std::string& eventName, const std::string& propertiesJson) {
  if (eventName.empty()) return LogUtility::LogWarning("an event without a name", "analytics");
  engine::Analytics::Track(eventName, propertiesJson);
}

void TrackPurchase(const std::string& contentId, double value, const std::string& currency,
                   const std::string& properties) {
  engine::Analytics::Purchase(contentId, value, currency, properties);
}

void SetUserId(const std::string& userId) {
  engine::Analytics::SetUserId(userId);
  SetUserProfile("ユーザーID", userId);
}

void SetPlatform(const std::string& platform) { SetUserProfile("プラットフォーム", platform); }

void SetBuildType() { SetUserProfile("ビルド", IsDevelopmentBuild() ? BuildType::Develop : BuildType::Release); }

void SetUserProfile(const std::string& key, int value) { engine::Analytics::SetProfile(key, value); }
void SetUserProfile(const std::string& key, const std::string& value) { engine::Analytics::SetProfile(key, value); }

void EnablePushNotification() { engine::Push::SetEnabled(true); }
void SetPushRegistrationId(const std::string& id) { engine::Push::SetRegistrationId(id); }
void SetPushDeviceToken(const std::string& token) { engine::Push::SetDeviceToken(token); }

}  // namespace AnalyticsUtility
