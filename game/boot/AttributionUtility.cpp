/*
 * Sends milestones to the attribution service and remembers the two of the first download in the
 * player preferences. Each of these sets its flag before it sends, so a repeated call returns
 * early even while the answer is outstanding. A refusal comes back through the callback of
 * TrackEvent, which clears the flag again. RegisterUser keeps no flag and is sent on every call.
 */
#include "game/boot/AttributionUtility.h"

#include "engine/app/App.h"
#include "engine/services/Attribution.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Analytics.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"

namespace AttributionUtility {

namespace {

using namespace Define::Attribution;

// A milestone that the service has refused is told again the next time it is due.
void HandleFailure(const std::string& eventToken) {
  LogUtility::LogError("the event was refused", "attribution");
  if (eventToken == std::string(EventToken::FirstAssetsDownloadHalf)) {
    Common::PlayerPrefs().SetFirstAssetsDownloadHalf(false);
  } else if (eventToken == std::string(EventToken::FirstAssetsDownloadComplete)) {
    Common::PlayerPrefs().SetFirstAssetsDownloadComplete(false);
  } else {
    // Tokens without a flag end here, such as that of RegisterUser: nothing is cleared, and the
    // refusal leaves two errors in the log.
    LogUtility::LogError("no define token!!", "attribution");
  }
}

}  // namespace

void Setup(bool isProduction) {
  engine::Attribution::Start(AppToken, isProduction);
  LogUtility::Log("attribution is set up");
}

void TrackEvent(const std::string& eventToken) {
  const PlayerPrefsManager& preferences = Common::PlayerPrefs();
  // Holds its own copy of the token, because the answer can come after the caller's string is
  // gone.
  auto answer = [eventToken](bool isTaken) {
    if (!isTaken) return HandleFailure(eventToken);
    LogUtility::Log("the event was taken");
  };
  engine::Attribution::Event(
      eventToken, {{"user_id", preferences.MyUserId()}, {"event_token", eventToken}, {"uuid", preferences.UuId()}},
      {engine::App::Owner(), answer});
}

void RegisterUser() { TrackEvent(EventToken::RegisterUser); }

void FirstAssetsDownloadHalf() {
  if (Common::PlayerPrefs().FirstAssetsDownloadHalf()) return;
  Common::PlayerPrefs().SetFirstAssetsDownloadHalf(true);
  TrackEvent(EventToken::FirstAssetsDownloadHalf);
}

void FirstAssetsDownloadComplete() {
  if (Common::PlayerPrefs().FirstAssetsDownloadComplete()) return;
  Common::PlayerPrefs().SetFirstAssetsDownloadComplete(true);
  TrackEvent(EventToken::FirstAssetsDownloadComplete);
}

}  // namespace AttributionUtility
