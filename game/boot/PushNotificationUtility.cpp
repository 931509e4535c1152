/*
 * Sets up push messages from the server and handles the notes that the device shows by itself.
 * Initialization prepares both, and the other functions schedule or remove the local notes.
 */
#include "game/boot/PushNotificationUtility.h"

#include "engine/app/App.h"
#include "engine/files/DateTime.h"
#include "engine/services/Notifications.h"
#include "engine/services/Push.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/LogUtility.h"

namespace PushNotificationUtility {

namespace {

engine::SubscriptionSlot tokens;  // each Boot scene comes here again
const engine::App::OnShutdown resetTokens([] { tokens.Clear(); });

}  // namespace

void Initialization() {
  AnalyticsUtility::EnablePushNotification();
  // The answer comes through a callback, so the local notes below don't depend on whether push is
  // available.
  engine::Push::CheckDependencies([](engine::PushStatus status) {
    // Without push the failure is logged and no token is requested.
    if (status != engine::PushStatus::Available) {
      return LogUtility::LogError("no push messages: " + std::string(engine::NameOf(status)), "push");
    }
    // The subscription belongs to the app rather than to a scene, and passes each token on to the
    // analytics.
    tokens.Subscribe(engine::Push::Token(), engine::App::Owner(), AnalyticsUtility::SetPushRegistrationId);
  });
  engine::Notifications::AddChannel({.Id = "lmvl channel",
                                     .Name = "ルミヴェルチャンネル",
                                     .Description = "ルミヴェルのチャンネル",
                                     .IsImportant = true});
  CancelAllLocalPush();
  CancelAllDisplayedLocalPush();
}

void SetLocalPush(const std::string& title, const std::string& text, int seconds) {
  // The delay becomes a moment on the clock: 60 seconds at 12:00:00 give 12:01:00.
  engine::Notifications::Schedule(title, text, engine::DateTime::Now() + engine::TimeSpan::FromSeconds(seconds),
                                  {.Small = "icon_0", .Large = "icon_1"});
}

void CancelAllLocalPush() {
  // The badge is set to zero along with the scheduled notes.
  engine::Push::SetBadge(0);
  engine::Notifications::CancelAll();
}

void CancelAllDisplayedLocalPush() { engine::Notifications::RemoveShown(); }

}  // namespace PushNotificationUtility
