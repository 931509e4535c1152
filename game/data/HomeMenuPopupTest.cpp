#include "game/data/HomeMenuPopup.h"

#include "engine/files/Json.h"
#include "engine/input/Input.h"
#include "engine/layout/LayoutFile.h"
#include "engine/ui/Slider.h"
#include "game/data/SettingManager.h"
#include "game/net/OnlineTest.h"
#include "game/net/records/Account.h"

namespace {

using engine::Input::Test::Press;
using engine::Input::Test::Release;

class HomeMenuPopupTest : public OnlineTest {
protected:
  void SetUp() override {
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
  // Units from the middle of the popup.
  static void Tap(float x, float y) {
    Press({569 + x, 320 + y});
    Release();
    Step(20);
  }
  static void TapSave() { Tap(0, -170); }
  static SettingManager::GameSetting& Setting() { return Common::Setting().SettingData; }
  static bool HasSaved(const std::string& nameAndValue) {
    std::string saved;
    ApiCall<CorvaneServer::SettingResponse> call = Server::Instance().Post("Setting");
    call.Subscribe(engine::App::Owner(), [&](const auto& setting) { saved = engine::Json::Write(setting); });
    Step();
    return saved.find(nameAndValue) != std::string::npos;
  }

  engine::Ref<HomeMenuPopup> _popup;
};

TEST_F(HomeMenuPopupTest, SoundIsHeardAtOnceAndKeptWhenSaved) {
  constexpr float Switches = -128, Sliders = 45, Master = 56, Bgm = 6;
  Tap(Switches, Bgm);
  EXPECT_FALSE(Setting().BgmOn);
  Tap(Sliders, Master);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  Close();
  EXPECT_TRUE(Setting().BgmOn);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.8f);

  Open();
  Tap(Switches, Bgm);
  Tap(Sliders, Master);
  TapSave();
  Close();
  EXPECT_FALSE(Setting().BgmOn);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  EXPECT_TRUE(HasSaved(R"("SoundVolume":0.5)"));
}

TEST_F(HomeMenuPopupTest, ShownIsWhatIsSaved) {
  constexpr float Switches = -128, Sliders = 45, Master = 56, Voice = -94;
  auto tapQuickly = [](float x, float y) {
    Press({569 + x, 320 + y});
    Release();
    Step(3);
  };
  tapQuickly(Switches, Master);
  tapQuickly(Switches, Master);  // the second one of a double click
  Step(20);
  EXPECT_FALSE(Setting().SoundOn);
  tapQuickly(Sliders - 30, Voice);
  tapQuickly(Sliders + 30, Voice);
  Tap(-218, 139);  // the open tab
  EXPECT_FALSE(Setting().SoundOn);
  float shown = _popup->SceneObject()->GetBelow<engine::Slider>()[3]->Value();
  TapSave();
  Close();
  EXPECT_FALSE(Setting().SoundOn);
  EXPECT_FLOAT_EQ(Setting().VoiceVolume, shown / 100);
}

TEST_F(HomeMenuPopupTest, AVolumeThatWasOnlyTriedIsNotSavedByAnotherTab) {
  Tap(45, 56);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.5f);
  Tap(70, 139);
  EXPECT_FLOAT_EQ(Setting().SoundVolume, 0.8f);
  Tap(95, -52);
  TapSave();
  EXPECT_TRUE(HasSaved(R"("SoundVolume":0.8)"));
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":false)"));
}

TEST_F(HomeMenuPopupTest, QualityWaitsForTheSaveButton) {
  constexpr float Tab = 139, Graphic = 48, Low = -85, Medium = 50;
  Tap(-74, Tab);
  Tap(Low, Graphic);
  Tap(Medium, Graphic);
  TapSave();
  EXPECT_EQ(Setting().GraphicQuality, 2);
  Tap(Low, Graphic);
  EXPECT_EQ(Setting().GraphicQuality, 2);
  TapSave();
  EXPECT_EQ(Setting().GraphicQuality, 3);
  EXPECT_EQ(Common::PlayerPrefs().GraphicQuality(), 3);
  EXPECT_EQ(Common::Data().CurrentQuality.Value()->GraphicQualitySetting.ResolutionRatio, 0.75f);
}

TEST_F(HomeMenuPopupTest, AlertChangesWithItsAnswer) {
  Tap(70, 139);
  Tap(95, -52);
  EXPECT_TRUE(Setting().PaymentAlertOn);
  TapSave();
  EXPECT_FALSE(Setting().PaymentAlertOn);
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":false)"));
  Tap(-95, -52);
  TapSave();
  EXPECT_TRUE(HasSaved(R"("PaymentAlertOn":true)"));
}

}  // namespace
