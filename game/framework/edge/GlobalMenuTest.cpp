/*
 * Drives the menu by taps and passing time, and checks the strip, the drawers, the badge and the
 * destinations. SetUp shows the menu and waits for its slide to end, so tests start with the strip
 * at rest and both drawers closed. Where the chat matters, its values are set directly on ChatData
 * instead of coming from a server.
 */
#include "game/framework/edge/GlobalMenu.h"

#include "engine/text/RichText.h"
#include "game/data/DataManager.h"
#include "game/framework/edge/EdgeTest.h"
#include "game/framework/edge/GlobalChatPanel.h"
#include "game/framework/edge/GlobalMenuPanel.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/Server.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/team/chat/ChatData.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

using engine::Ref;

class GlobalMenuTest : public EdgeTest {
protected:
  void SetUp() override {
    EdgeTest::SetUp();
    Edge().SetMenu(true).Show();
    Pass(0.3f);
    menu = Edge().GlobalMenu();
    // The drawers are closed at this time, so the search has to take in inactive objects.
    menuPanel = menu->SceneObject()->GetBelow<GlobalMenuPanel>(true).at(0);
    chatPanel = menu->SceneObject()->GetBelow<GlobalChatPanel>(true).at(0);
  }

  Ref<SimpleButton> Button(const std::string& name) {
    for (auto& button : menu->SceneObject()->GetBelow<SimpleButton>(true)) {
      // Both drawers have a close button; only the one in an open drawer is active.
      if (button->SceneObject()->Name() == name && button->SceneObject()->IsActive()) return button;
    }
    ADD_FAILURE() << "no button " << name;
    return {};
  }
  // Stays true while a drawer slides out, since it is switched off only at the end.
  static bool IsOpen(const Ref<CorvaneBehaviour>& panel) { return panel->SceneObject()->IsActiveSelf(); }

  Ref<GlobalMenu> menu;
  Ref<GlobalMenuPanel> menuPanel;
  Ref<GlobalChatPanel> chatPanel;
};

TEST_F(GlobalMenuTest, TheStripSlides) {
  auto strip = menu->RectTransform();
  EXPECT_EQ(strip->AnchoredPosition().x, 0);
  menu->Hide();
  Pass(0.1f);
  // 0.1 of 0.2 seconds is half the way from 0 to -50, with 3 units to spare for the frame steps.
  EXPECT_NEAR(strip->AnchoredPosition().x, -25, 3);
  EXPECT_TRUE(IsOpen(menu));
  Pass(0.15f);
  EXPECT_EQ(strip->AnchoredPosition().x, -50);
  EXPECT_FALSE(IsOpen(menu));
  // ForceShow needs no time: the next check already finds the strip at 0.
  menu->ForceShow();
  EXPECT_EQ(strip->AnchoredPosition().x, 0);
  menu->Hide();
  Pass(0.1f);
  menu->Show();  // in place of leaving
  // Had the end of the interrupted Hide still run, the menu would be switched off after this.
  Pass(0.3f);
  EXPECT_TRUE(IsOpen(menu));
  EXPECT_EQ(strip->AnchoredPosition().x, 0);
}

TEST_F(GlobalMenuTest, OneDrawerIsOpenAtATime) {
  Server::Instance().Pause();  // there is none for the chat to ask
  menu->ChatData()->IsTeamMember.Set(true);
  EXPECT_FALSE(IsOpen(menuPanel));
  TapOn(*menu->MenuToggleButton());
  EXPECT_TRUE(IsOpen(menuPanel));
  EXPECT_EQ(menuPanel->RectTransform()->AnchoredPosition().x, 0);
  TapOn(*menu->ChatToggleButton());
  EXPECT_FALSE(IsOpen(menuPanel));
  EXPECT_TRUE(IsOpen(chatPanel));
  EXPECT_TRUE(menu->ChatData()->IsOpeningChatPanel.Value());
  // The tap was on the other toggle; this one is set back by its panel's OnSlidOut.
  EXPECT_FALSE(menu->MenuToggleButton()->IsSelected());
  Server::Instance().Clear();  // what waits for an answer takes the touches
  TapOn(*menu->ChatToggleButton());
  EXPECT_FALSE(IsOpen(chatPanel));
  EXPECT_FALSE(menu->ChatData()->IsOpeningChatPanel.Value());
  TapOn(*menu->MenuToggleButton());
  TapOn(*Button("close"));
  EXPECT_FALSE(IsOpen(menuPanel));
  EXPECT_FALSE(menu->MenuToggleButton()->IsSelected());
}

TEST_F(GlobalMenuTest, ADestinationOpensItsWindowUnlessTheServerClosesIt) {
  engine::Rec<CorvaneServer::HomeButtonsResponse> buttons;
  buttons.Edit().Quest = engine::Rec<CorvaneServer::CommonButtonResponse>::New(
      {.StateKind = CorvaneServer::CommonButtonStateKind::Locked});
  buttons.Edit().Sabbath = engine::Rec<CorvaneServer::CommonButtonResponse>::New(
      {.StateKind = CorvaneServer::CommonButtonStateKind::Enabled});
  Common::Data().HomeButtons.Set(buttons);
  TapOn(*menu->MenuToggleButton());
  EXPECT_FALSE(Button("quest")->Interactable());
  EXPECT_TRUE(Button("home")->Interactable());
  // A locked button gives no enabled click, so no window is left and the drawer stays open.
  TapOn(*Button("quest"));
  EXPECT_TRUE(IsOpen(menuPanel));
  TapOn(*Button("sabbath"));
  EXPECT_FALSE(IsOpen(menuPanel));
  Lines said;
  StepUntil([&] {
    for (const std::string& line : Taken()) said.push_back(line);
    return !said.empty() && said.back() == "sabbath_window: show";
  });
}

TEST_F(GlobalMenuTest, TheBadgeCountsUnreadMessages) {
  auto chat = menu->ChatData();
  struct Step {
    bool IsMember;
    int Count;
    std::string Badge;
  };
  auto text = [] {
    // A badge that is switched off is not found and counts as no text.
    auto object = engine::Find("chat_badge");
    return object ? object->GetBelow<engine::RichText>().at(0)->Text() : "";
  };
  for (const Step& step : {Step{false, 3, ""},
                           {true, 3, "3"},
                           {true, 99, "99"},
                           {true, 100, "99+"},
                           {true, 0, "99+"},
                           {false, 0, ""},
                           {true, 0, ""},
                           {true, 5, "5"}}) {
    // The count comes first: in the second step it is 3 already, so the change of membership alone
    // brings the badge.
    chat->UnreadCount.Set(step.Count);
    chat->IsTeamMember.Set(step.IsMember);
    EXPECT_EQ(text(), step.Badge) << step.Count;
  }
  // The count was last set to 5; opening the chat is what clears the badge.
  chat->IsOpeningChatPanel.Set(true);
  EXPECT_EQ(text(), "");
}

TEST_F(GlobalMenuTest, WithoutATeamThereIsNoChat) {
  TapOn(*menu->ChatToggleButton());
  EXPECT_FALSE(IsOpen(chatPanel));
  EXPECT_TRUE(IsShown("info_popup"));
}

TEST_F(GlobalMenuTest, TheOtherButtonsCloseTheDrawers) {
  Common::Server().Pause();  // the help would ask it
  int returns = 0;
  Edge().OnBackAsObservable().Subscribe(Edge(), [&] { returns++; });
  for (const char* name : {"back", "settings", "help"}) {
    TapOn(*menu->MenuToggleButton());
    EXPECT_TRUE(IsOpen(menuPanel)) << name;
    TapOn(*Button(name));
    EXPECT_FALSE(IsOpen(menuPanel)) << name;
    // Takes the settings popup out of the way of the next tap on the toggle.
    Common::PopUp().HideAll();
    Pass(0.3f);
  }
  // Of the three buttons, only back tells the edge of a return.
  EXPECT_EQ(returns, 1);
}

}  // namespace
