/*
 * Draws the frame around the home window in several looks and saves each as a picture; nothing is
 * compared. SetUp starts the app with offscreen graphics and fills the user data before the home
 * window opens. Each test then goes from one look to the next in a single run, so a step starts
 * from what the one before left, and the order of the steps matters.
 */
#include "engine/testing/Player.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/edge/EdgeTest.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/framework/guide/CommonMessageScreen.h"
#include "game/framework/guide/GuideManager.h"
#include "game/net/Server.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/team/chat/ChatData.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

using engine::Rec;

// Pictures to look at, in the folder for temporary files.
class EdgePictureTest : public EdgeTest {
protected:
  void SetUp() override {
    // The base SetUp is not called, since the graphics mode has to be chosen before the app
    // starts.
    engine::AppOptions options = Options();
    options.Graphics = engine::GraphicsMode::Offscreen;
    engine::App::Start(options);
    engine::Log::ClearLines();
    FillHeader();
    EnterHome("home");
  }

  static void FillHeader() {
    using namespace CorvaneServer;
    UserDataHolder& user = Common::Data().User();
    user.QuestStamina.MaxStamina.Set(120);
    user.QuestStamina.CurrentStamina.Set(112);
    user.PvpStamina.MaxStamina.Set(5);
    user.PvpStamina.CurrentStamina.Set(3);
    // Wide values make a tight case for the panel: the total of 999999 is 450000 paid and 549999
    // free.
    user.Jewel.Set(Rec<CommonHeaderJewelResponse>::New(
        {.IsUpdate = true, .TotalJewel = 999999, .PaymentJewel = 450000, .FreeJewel = 549999}));
    user.Status.Set(Rec<CommonHeaderUserResponse>::New({.Level = 127, .MaxLevel = 127, .ExpPercent = 0.6f}));
    std::string end = (Common::Data().Now() + engine::TimeSpan(123, 4, 5)).Format("yyyy-MM-dd HH:mm:ss");
    auto booster = [&](const char* name) {
      return Rec<CommonHeaderBoosterResponse>::New({.Name = name, .EndDateTime = end});
    };
    user.BoosterList.Set(Rec<CommonHeaderBoosterListResponse>::New(
        {.IsUpdate = true, .BoosterList = {booster("経験値アップ"), booster("ベル獲得量アップ（大）")}}));
  }
  static void Shoot(const std::string& name, int frames = 60) {
    // Lets animations run on before the picture is taken; "home" then gives edge_home.png.
    Steps(frames);
    engine::Player(testing::TempDir()).Shot("edge_" + name + ".png");
  }
};

TEST_F(EdgePictureTest, Frame) {
  Server::Instance().Pause();  // there is none for the chat to ask
  Shoot("home");
  auto menu = Edge().GlobalMenu();
  auto chat = menu->ChatData();
  chat->IsTeamMember.Set(true);
  chat->UnreadCount.Set(123);
  for (auto& panel : menu->SceneObject()->GetBelow<CorvaneBehaviour>(true)) {
    if (panel->ClassName() == "GlobalMenuPanel") panel->Show();
  }
  Shoot("menu");
  menu->HideGlobalPanels();
  // Half a second for the menu panel to leave before the chat panel comes.
  Steps(30);
  for (auto& panel : menu->SceneObject()->GetBelow<CorvaneBehaviour>(true)) {
    if (panel->ClassName() == "GlobalChatPanel") panel->Show();
  }
  Shoot("chat");
  menu->HideGlobalPanels();
  Edge().SetTitle("ドレス強化・覚醒").SetHeaderDefault().SetMenu(true).SetInformationButton("Guide/home").Show();
  Shoot("title");
  struct Place {
    const char* Name;
    float X;
  };
  for (const Place& place : {Place{"booster", 460}, {"stamina", 630}, {"jewel", 900}}) {
    constexpr float height = 640 - 38;
    // The press is held while the picture is taken and let go after it. All three presses are at
    // height 640 - 38 = 602 and differ only in x.
    engine::Input::Test::Press({place.X, height});
    Shoot(std::string("tooltip_") + place.Name);
    engine::Input::Test::Release();
    Steps(2);
  }
}

TEST_F(EdgePictureTest, Messages) {
  UiManager& ui = Common::Ui();
  auto page = [](const char* speaker, const char* message, const char* image) {
    return Rec<CorvaneServer::CommonSkitResponse>::New({speaker, message, "", "", image});
  };
  ui.Guide().PlaySkit({page("いろは",
                            "上に並んでいるのは、スタミナやジュエル。\nクエストへ行くとスタミナがへるけれど、\n"
                            "時間がたつとまた元気になるよ。",
                            "")});
  // The two waits add up: the first picture comes after 60 frames, to catch the text while it is
  // typed, the second after 180.
  Shoot("message_typing", 60);
  Shoot("message", 120);
  ui.Guide().PlaySkit({page("", "絵のあるページです。", "icon/gift")});
  Shoot("guide");
}

}  // namespace
