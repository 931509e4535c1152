/*
 * Tests the header inside the frame of the home window: which panels it shows, how it slides, what
 * the panels write and where their buttons lead. Panels are told apart by class name and read back
 * as joined texts. Values go in through the user data, and the panels follow them without a
 * further call. Pass counts time in frames, so heights can be checked at fixed points of a slide.
 */
#include "game/framework/edge/CommonHeaderScreen.h"

#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/edge/EdgeTest.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/JewelPanel.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

using engine::Rec;
using engine::Ref;
using Kind = CommonHeaderScreen::ComponentKind;

class CommonHeaderScreenTest : public EdgeTest {
protected:
  void SetUp() override {
    EdgeTest::SetUp();
    header = Edge().CommonHeaderScreen();
    // The layout has one height for all windows; with two, the tests can tell which the header takes.
    const engine::ClassInfo& type = header->Class();
    *static_cast<float*>(type.Record().Find("_showTitleY")->In(type.Start(header.Get()))) = -47;
  }
  float Height() const { return header->RectTransform()->AnchoredPosition().y; }
  Lines Panels() const {
    Lines names;
    for (auto& panel : header->SceneObject()->GetBelow<SimplePanel>()) names.push_back(panel->ClassName());
    return names;
  }
  // All texts of a panel that are seen, in one.
  std::string Text(const std::string& className) const {
    std::string all;
    for (auto& panel : header->SceneObject()->GetBelow<SimplePanel>()) {
      if (panel->ClassName() != className) continue;
      // A bar follows each text, so "Lv." and "79" read as "Lv.|79|", and an empty text still
      // leaves its bar.
      for (auto& text : panel->SceneObject()->GetBelow<engine::TextGraphic>()) all += text->Text() + "|";
    }
    return all;
  }

  Ref<CommonHeaderScreen> header;
};

TEST_F(CommonHeaderScreenTest, ShowsTheAskedPanelsInTheirOrder) {
  const Lines byDefault = {"BoosterPanel", "QuestStaminaPanel", "PvpStaminaPanel", "JewelPanel", "UserStatusPanel"};
  header->Show();
  EXPECT_EQ(Panels(), byDefault);
  Ref<JewelPanel> first = header->JewelPanel;
  header->SetPanelKindList({Kind::Jewel, Kind::Rune, Kind::QuestStamina});
  // A frame passes so that the closed panels are gone before the rest are listed.
  Steps(1);
  EXPECT_EQ(Panels(), (Lines{"JewelPanel", "RunePanel", "QuestStaminaPanel"}));
  EXPECT_FALSE(first);
  EXPECT_TRUE(header->JewelPanel);
  EXPECT_FALSE(header->BoosterPanel);
  header->SetPanelKindList({}).Show();
  Steps(1);
  EXPECT_EQ(Panels(), Lines());
  header->SetDefault();
  Steps(1);
  EXPECT_EQ(Panels(), byDefault);
}

TEST_F(CommonHeaderScreenTest, Slides) {
  header->SetIsHome();
  header->Show();
  Pass(0.1f);
  EXPECT_GT(Height(), -32);
  // Together with the 0.1 before, this makes 15 frames, more than the 12 of a slide of 0.2
  // seconds.
  Pass(0.15f);
  EXPECT_EQ(Height(), -32);
  header->Show();
  Pass(0.25f);
  EXPECT_EQ(Height(), -47);
  header->Hide();
  Pass(0.1f);
  // Halfway between -47 and 24 is -11.5, and the eased way is at its middle after half the time;
  // the 6 leaves room for a frame more or less.
  EXPECT_NEAR(Height(), -11.5f, 6);
  EXPECT_TRUE(header->SceneObject()->IsActive());
  Pass(0.15f);
  EXPECT_EQ(Height(), 24);
  EXPECT_FALSE(header->SceneObject()->IsActive());
  header->ForceShow();
  EXPECT_EQ(Height(), -47);
  header->ForceHide();
  EXPECT_FALSE(header->SceneObject()->IsActive());
}

TEST_F(CommonHeaderScreenTest, PanelsFollowWhatThePlayerOwns) {
  UserDataHolder& user = Common::Data().User();
  header->SetDefault().Show();
  user.QuestStamina.CurrentStamina.Set(35);
  user.QuestStamina.MaxStamina.Set(120);
  user.PvpStamina.MaxStamina.Set(5);
  user.PvpStamina.CurrentStamina.Set(3);
  EXPECT_EQ(Text("QuestStaminaPanel"), "35 / 120|");
  EXPECT_EQ(Text("PvpStaminaPanel"), "3 / 5|");
  using CorvaneServer::CommonHeaderJewelResponse;
  user.Jewel.Set(Rec<CommonHeaderJewelResponse>::New({.IsUpdate = true, .TotalJewel = 3450}));
  EXPECT_EQ(Text("JewelPanel"), "3450|");
  // Without IsUpdate the new total is ignored, so 9 does not replace 3450.
  user.Jewel.Set(Rec<CommonHeaderJewelResponse>::New({.TotalJewel = 9}));
  EXPECT_EQ(Text("JewelPanel"), "3450|");
  using CorvaneServer::CommonHeaderUserResponse;
  user.Status.Set(Rec<CommonHeaderUserResponse>::New({.Level = 79, .MaxLevel = 80}));
  EXPECT_EQ(Text("UserStatusPanel"), "Lv.|79|");
  user.Status.Set(Rec<CommonHeaderUserResponse>::New({.Level = 80, .MaxLevel = 80}));
  EXPECT_EQ(Text("UserStatusPanel"), "Lv.|80|MAX|");
}

struct WayCase {
  const char* Panel;
  const char* Window;
};

TEST_F(CommonHeaderScreenTest, PanelsLeadOn) {
  for (const WayCase& way :
       {WayCase{"JewelPanel", "Prefab/shop_window"}, {"UserStatusPanel", "Prefab/my_profile_window"}}) {
    // A bare test window takes the path of the real one, so the tap has something simple to open.
    engine::detail::ParseLayout(way.Window, R"(<NavigationTestWindow active="0"/>)");
    header->SetDefault().Show();
    header->JewelPanel->SetVisiblePlusButton(true);
    Pass(0.3f);
    for (auto& panel : header->SceneObject()->GetBelow<SimplePanel>()) {
      if (panel->ClassName() == way.Panel) TapOn(*panel->SceneObject()->GetBelow<SimpleButton>().at(0));
    }
    StepUntil([&] { return IsShown(way.Window); });
    engine::Ref<engine::SceneObject> window = engine::Find(way.Window);
    ASSERT_TRUE(window) << way.Panel;
    window->Get<WindowBase>()->Hide();
    Steps(1);
  }
}

TEST_F(CommonHeaderScreenTest, TheFirstBoosterToEndCounts) {
  using CorvaneServer::CommonHeaderBoosterListResponse;
  using CorvaneServer::CommonHeaderBoosterResponse;
  auto& boosters = Common::Data().User().BoosterList;
  auto booster = [](int minutes) {
    std::string end =
        minutes == 0 ? ""
                     : (Common::Data().Now() + engine::TimeSpan::FromMinutes(minutes)).Format("yyyy-MM-dd HH:mm:ss");
    return Rec<CommonHeaderBoosterResponse>::New({.Name = "経験値", .EndDateTime = end});
  };
  auto set = [&](std::vector<Rec<CommonHeaderBoosterResponse>> list) {
    boosters.Set(Rec<CommonHeaderBoosterListResponse>::New({.IsUpdate = true, .BoosterList = list}));
    return Text("BoosterPanel");
  };
  header->SetDefault().Show();
  // One booster has no end and the other is over, so there is no time to show and the second text
  // is empty.
  EXPECT_EQ(set({booster(0), booster(-5)}), "--:--:--||");
  // The ended one is left out: 2 are counted, and of 90 and 2 minutes the nearer end is shown. The
  // end is written in whole seconds, so part of the first second may already be lost.
  std::string text = set({booster(90), booster(-5), booster(2)});
  EXPECT_TRUE(text == "00:02:00|2|" || text == "00:01:59|2|") << text;
  Pass(10);
  EXPECT_LT(Text("BoosterPanel"), "00:01:51");
  Pass(115);
  // 125 seconds have passed, more than the 2 minutes. The panel stays at zero with the old count
  // until the list is set again.
  EXPECT_EQ(Text("BoosterPanel"), "00:00:00|2|");
  // The value is the same, so it has to be forced through; now 90 minutes less 125 seconds remain,
  // about 01:27:55.
  boosters.SetForced(boosters.Value());
  EXPECT_EQ(Text("BoosterPanel").substr(0, 4), "01:2");
}

TEST_F(CommonHeaderScreenTest, APanelIsFoundUnderTheNameOfItsKind) {
  engine::detail::ParseLayout("Prefab/edge/team_pt_panel", R"(<SimplePanel name="found" rect="0 0 90 30"/>)");
  // TeamPt becomes team_pt, which gives the path of the layout above.
  EXPECT_EQ(header->GeneratePanelWithKind(Kind::TeamPt)->SceneObject()->Name(), "found");
}

}  // namespace
