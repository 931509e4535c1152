/*
 * Follows the recorded notification calls through a pause before the login, a pause after it and
 * the return to the game.
 */
#include "game/boot/LoginManager.h"

#include "engine/services/Recorder.h"
#include "game/data/UserDataHolder.h"
#include "game/net/OnlineTest.h"

namespace {

class LoginManagerTest : public OnlineTest {
protected:
  // Feeds in a server answer whose header updates the arena stamina alone, with a maximum of 5 and
  // 600 seconds for each point.
  static void SetPvpStamina(int stamina) {
    auto envelope = engine::Json::Read<CorvaneServer::Response>(
        R"({"CommonResponse":{"ServerTime":"2030-01-01 12:00:00","Header":{"ArenaStamina":{"IsUpdate":true,"Stamina":)" +
        std::to_string(stamina) + R"(,"Max":5,"RecoveredTime":"2030-01-01 12:00:00","RecoverInterval":600}}}})");
    Common::Data().Response.Set(engine::Rec<CorvaneServer::Response>::New(envelope));
  }
  static std::string LastNotification() { return engine::Recorder::Calls("notifications").back(); }
};

TEST_F(LoginManagerTest, AnnouncesFullStaminaWhileTheGameIsAway) {
  SetPvpStamina(3);
  Common::Login().OnPause(true);
  EXPECT_EQ(LastNotification(), "CancelAll()") << "nobody has logged in";

  LogIn();
  SetPvpStamina(3);
  // Counting the calls before the pause shows that exactly one note is added, not one for each
  // stamina.
  size_t before = engine::Recorder::Calls("notifications").size();
  Common::Login().OnPause(true);
  EXPECT_EQ(engine::Recorder::Calls("notifications").size(), before + 1) << "the other stamina is full";
  EXPECT_NE(LastNotification().find("Sスタミナが全回復しました"), std::string::npos);
  // Two points are missing from 3 to 5, so 1200 seconds plus the delay of 60 lead from 12:00:00 to
  // 12:21:00.
  EXPECT_NE(LastNotification().find(":21:00"), std::string::npos) << LastNotification();
  Common::Login().OnPause(false);
  EXPECT_EQ(LastNotification(), "CancelAll()");
}

}  // namespace
