/*
 * Runs the settings through login, save, refusal and a second login against the test server. Fetch
 * brings a test to the point where the settings are ready, and SavesToServer tells whether a save
 * led to a request. The tests change SettingData in place, as panels do, and use Step to let the
 * answers arrive.
 */
#include "game/data/SettingManager.h"

#include "engine/files/Prefs.h"
#include "engine/render/Screen.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/net/OnlineTest.h"

namespace {

class SettingManagerTest : public OnlineTest {
protected:
  void Fetch() {
    Common::Setting();
    LogIn();
    Step();
    // A failed assertion here leaves only Fetch, and the calling test goes on.
    ASSERT_TRUE(Common::Setting().IsReady());
  }
  // A prepared answer for Setting/Set waits at the server until a request uses it up. If it is
  // still listed after the step, the save stayed on the device.
  bool SavesToServer() {
    Fail(R"({"Path":"Setting/Set"})");  // changes nothing and goes with the next save
    Common::Setting().SettingSet();
    Step();
    return _server->Control("{}").find("Setting/Set") == std::string::npos;
  }
};

TEST_F(SettingManagerTest, DeviceKeepsItsOwnQuality) {
  Fetch();
  SettingManager::GameSetting& setting = Common::Setting().SettingData;
  EXPECT_EQ(setting.SoundVolume, 0.8f);
  EXPECT_EQ(setting.GraphicQuality, 2);
  EXPECT_EQ(engine::Screen::TargetFrameRate(), 60);
  EXPECT_FALSE(SavesToServer()) << "nothing has changed";

  setting.GraphicQuality = 1;
  EXPECT_FALSE(SavesToServer()) << "that is none of the server's business";
  EXPECT_EQ(engine::Prefs::GetInt("GraphicQuality"), 1);
  setting.BgmVolume = 0.5f;
  EXPECT_TRUE(SavesToServer());
}

TEST_F(SettingManagerTest, SavedSettingsComeBackWithTheNextLogin) {
  Fetch();
  SettingManager::GameSetting& setting = Common::Setting().SettingData;
  setting.BgmVolume = 0.25f;
  // Without energy saving the frame rate goes from 60 to 120, which makes the moment of the change
  // visible in the callback.
  setting.EnergySaving = false;
  std::string order;
  Common::Setting().SettingSet(
      {engine::App::Owner(), [&] { order += "saved at " + std::to_string(engine::Screen::TargetFrameRate()); }});
  Step();
  EXPECT_EQ(order, "saved at 60") << "the quality follows the callback";
  EXPECT_EQ(engine::Screen::TargetFrameRate(), 120);

  setting.BgmVolume = 1;
  // The unsaved 1 gives way to the saved 0.25, in the same object that the reference names.
  Common::Setting().RollBack();
  EXPECT_EQ(setting.BgmVolume, 0.25f);

  // Both singletons go, so the next Fetch logs in and loads again. From here on the settings are
  // asked for anew, since the reference belongs to the old manager.
  SettingManager::Clean();
  LoginManager::Clean();
  Step(1);
  Fetch();
  EXPECT_EQ(Common::Setting().SettingData.BgmVolume, 0.25f);
  EXPECT_FALSE(Common::Setting().SettingData.EnergySaving);
  EXPECT_TRUE(SavesToServer()) << "each time, since the server keeps another choice for other devices";
}

TEST_F(SettingManagerTest, WhoWaitsForASaveHearsThatItFailed) {
  Fetch();
  Common::Setting().SettingData.BgmVolume = 0.25f;
  Fail(R"({"ErrorCode": 26000})");
  std::string end;
  // A refusal arrives as the value false and not through the error handler, so a waiting caller
  // needs no handler to learn of it.
  Common::Setting().SettingSetAsObservable().Subscribe(
      engine::App::Owner(), [&](bool isSaved) { end = isSaved ? "saved" : "refused"; },
      [&](std::exception_ptr) { end = "failed"; });
  Step();
  EXPECT_EQ(end, "refused");
}

TEST_F(SettingManagerTest, ARefusalThatLeadsAwayTakesTheChoiceBack) {
  Fetch();
  Common::Setting().SettingData.BgmVolume = 0.25f;
  Fail(R"({"ErrorCode": 10005})");
  Common::Setting().SettingSet();
  Step();
  EXPECT_EQ(Common::Setting().SettingData.BgmVolume, 1);
}

TEST_F(SettingManagerTest, AnswerWithoutSettingsLeavesTheDefaults) {
  // The steps of Fetch follow without its check for readiness, and the expected error is announced
  // before they run.
  engine::ExpectError("without its SettingResponse");
  Fail(R"({"Path":"Setting","IsEmpty":true})");
  Common::Setting();
  LogIn();
  Step();
  EXPECT_EQ(Message(), "サーバーエラー");
  EXPECT_TRUE(Common::Setting().SettingData.SoundOn);
  EXPECT_EQ(Common::Setting().SettingData.BattleSpeed, 1);
}

}  // namespace
