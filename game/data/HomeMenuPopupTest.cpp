/*
 * Plays through the settings popup by tapping its buttons and sliders, with a logged-in player.
 * The tests compare the live setting in memory with what the server returns, since sound changes
 * are tried out at once while the others wait for the save button. Each test starts from a popup
 * that SetUp has just opened.
 */
#include "game/data/HomeMenuPopup.h"

#include "engine/files/Json.h"
#include "engine/layout/LayoutFile.h"
#include "engine/testing/Player.h"
#include "engine/ui/Slider.h"
#include "game/data/SettingManager.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Account.h"

namespace {

class HomeMenuPopupTest : public OnlineTest {
protected:
  // The graphics mode is chosen before the base SetUp runs, and the login comes before the
  // settings are first touched. The layout is parsed under the name "settings" because the Load
  // after it asks for that name.
  void SetUp() override {
    _graphics = engine::GraphicsMode::Offscreen;
    OnlineTest::SetUp();
    LogIn();
    Common::Setting();
    Step();
    engine::detail::ParseLayout("settings", R"(<Canvas rect="0 0 1138 640" Mode="Overlay"><Raycaster here="1"/>
        <EventSystem plain="1"/><Use template="Prefab/home_menu_popup"/></Canvas>)");
    auto canvas = engine::Clone(engine::Resources::Load<engine::SceneObject>("settings"));
    _popup = canvas->GetBelow<HomeMenuPopup>(true).front();
    _popup->Initialization();
    Open();
  }
  void Open() {
    _popup->Show();
    Step(20);
  }
  void Close() {
    _popup->Hide();
    Step(20);
  }
  void Tap(std::initializer_list<const char*> names) {
    for (const char* name : names) player.Tap(name);
    Step(20);
  }
  static SettingManager::GameSetting& Setting() { return Common::Setting().SettingData; }
  // Asks the server again instead of trusting the client's memory. The search runs over the raw
  // JSON, so the argument must be written just as there, quotes included. Without an answer within
  // the step the text stays empty and the result is false.
  static bool HasSaved(const std::string& nameAndValue) {
    std::string saved;
    ApiCall<CorvaneServer::SettingResponse> call = Server::Instance().Post("Setting");
    call.Subscribe(engine::App::Owner(), [&](const auto& setting) { saved = engine::Json::Write(setting); });
    Step();
    return saved.find(nameAndValue) != std::string::npos;
  }

  engine::Player player;
  engine::Ref<HomeMenuPopup> _popup;
};

TEST_F(HomeMenuPopupTest, SoundIsHeardAtOnceAndKeptWhenSaved) {
  Tap({"_bgmButton"});
  EXPECT_FALSE(Setting().BgmOn);
  Tap({"_masterSlider"});
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  // Closing without a save takes back what was tried: the volume returns from 0.5 to 0.8.
  Close();
  EXPECT_TRUE(Setting().BgmOn);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.8f);

  Open();
  Tap({"_bgmButton", "_masterSlider", "_saveButton"});
  Close();
  EXPECT_FALSE(Setting().BgmOn);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  EXPECT_TRUE(HasSaved(R"("SoundVolume":0.5)"));
}

TEST_F(HomeMenuPopupTest, ShownIsWhatIsSaved) {
  player.TapTwice("_masterButton");
  Step(20);
  EXPECT_FALSE(Setting().SoundOn);
  player.Drag("_voiceSlider", "_voiceText");
  Tap({"サウンド"});  // the open tab
  EXPECT_FALSE(Setting().SoundOn);
  // The slider's value is a hundred times the setting's, so 40 here is saved as 0.4. It is read
  // before the save, to compare the setting with what the player saw.
  float shown = _popup->SceneObject()->GetBelow<engine::Slider>()[3]->Value();
  Tap({"_saveButton"});
  Close();
  EXPECT_FALSE(Setting().SoundOn);
  EXPECT_FLOAT_EQ(Setting().VoiceVolume, shown / 100);
}

TEST_F(HomeMenuPopupTest, AVolumeThatWasOnlyTriedIsNotSavedByAnotherTab) {
  Tap({"_masterSlider"});
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  // Leaving the tab must undo the tried volume first, because the alert panel saves a copy of the
  // whole setting and would otherwise send 0.5 along.
  Tap({"お支払い"});
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.8f);
  Tap({"_notShowButton", "_saveButton"});
  EXPECT_TRUE(HasSaved(R"("SoundVolume":0.8)"));
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":false)"));
}

TEST_F(HomeMenuPopupTest, QualityWaitsForTheSaveButton) {
  // Only the last choice before the save counts: low, then medium, gives 2. The later tap on low
  // stays without effect until it is saved as 3.
  Tap({"画面", "_lowGraphicQualityButton", "_mediumGraphicQualityButton", "_saveButton"});
  EXPECT_EQ(Setting().GraphicQuality, 2);
  Tap({"_lowGraphicQualityButton"});
  EXPECT_EQ(Setting().GraphicQuality, 2);
  Tap({"_saveButton"});
  EXPECT_EQ(Setting().GraphicQuality, 3);
  EXPECT_EQ(Common::PlayerPrefs().GraphicQuality(), 3);
  EXPECT_EQ(Common::Data().CurrentQuality.Value()->GraphicQualitySetting.ResolutionRatio, 0.75f);
}

TEST_F(HomeMenuPopupTest, ARefusedSaveChangesNothing) {
  Tap({"画面", "_lowEffectQualityButton", "_saveButton"});  // unlike the server's, so that each save is sent
  Fail(R"({"Path":"Setting/Set","ErrorCode":26000})");
  Tap({"_highEffectQualityButton", "_saveButton"});
  // Low is 3 and high is 1; the refused change to high must reach neither the setting nor the
  // stored preference.
  EXPECT_EQ(Setting().EffectQuality, 3);
  EXPECT_EQ(Common::PlayerPrefs().EffectQuality(), 3);
  Confirm();
  // This refusal leads home, and the panel cannot take back what was tried.
  Fail(R"({"Path":"Setting/Set","ErrorCode":10005})");
  Tap({"サウンド", "_bgmButton", "_saveButton"});
  EXPECT_TRUE(Setting().BgmOn);
}

TEST_F(HomeMenuPopupTest, AlertChangesWithItsAnswer) {
  Tap({"お支払い", "_notShowButton"});
  EXPECT_TRUE(Setting().PaymentAlertOn);
  Tap({"_saveButton"});
  EXPECT_FALSE(Setting().PaymentAlertOn);
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":false)"));
  // Works only if the first save has updated the panel's saved value, as the second must send the
  // opposite again.
  Tap({"_showButton", "_saveButton"});
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":true)"));
}

}  // namespace
