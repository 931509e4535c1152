/*
 * Schedules a note for each stamina that is still filling when the game is paused, and withdraws
 * the notes when it returns.
 */
#include "game/boot/LoginManager.h"

#include "game/boot/PushNotificationUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"

REGISTER(LoginManager);

namespace {

constexpr int Delay = 60;  // seconds after the last point has come back

void Announce(const UserStaminaData& stamina, const std::string& text) {
  int seconds = stamina.GetRecoverTotalSecond();
  // A full stamina gets no note. With 1200 seconds left, the note is due after 1260.
  if (stamina.IsNotMax() && seconds > 0) PushNotificationUtility::SetLocalPush("", text, seconds + Delay);
}

}  // namespace

void LoginManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  Initialization();
}

void LoginManager::OnPause(bool isPaused) {
  UserDataHolder& user = Common::Data().User();
  // A pause before the login falls through to the cancelling below, since there is no stamina of a
  // player to announce.
  if (isPaused && IsReady()) {
    Announce(user.QuestStamina, "Qスタミナが全回復しました");
    Announce(user.PvpStamina, "Sスタミナが全回復しました");
    return;
  }
  PushNotificationUtility::CancelAllLocalPush();
  user.QuestStamina.UpdateForce();
  user.PvpStamina.UpdateForce();
}
